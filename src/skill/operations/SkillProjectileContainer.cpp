#include "skill/operations/SkillProjectileContainer.h"

#include "platform/NotBuilt.h"
#include "skill/operations/SkillProjectileInfo.h"

void SkillProjectileContainer::AddProjectile(const Shared<OperationInfo>&, const Shared<SkillProjectileData>&,
                                             const Ref<BattleCreature>&, int, Utility::Vector3,
                                             Utility::Vector3, const Ref<BattleCreature>&, int) {
    NOT_BUILT("SkillProjectileContainer::AddProjectile");
}
void SkillProjectileContainer::Update(int) {
    NOT_BUILT("SkillProjectileContainer::Update");
}
void SkillProjectileContainer::FireProjectileSkillByOperation(int, bool) {
    NOT_BUILT("SkillProjectileContainer::FireProjectileSkillByOperation");
}
void SkillProjectileContainer::DestroyProjectileByOperation(int, bool) {
    NOT_BUILT("SkillProjectileContainer::DestroyProjectileByOperation");
}
void SkillProjectileContainer::DestroyProjectile(const Shared<SkillProjectileInfo>&) {
    NOT_BUILT("SkillProjectileContainer::DestroyProjectile");
}
void SkillProjectileContainer::Clear() {
    NOT_BUILT("SkillProjectileContainer::Clear");
}
void SkillProjectileContainer::ClearBreakTimeProjectile() {
    NOT_BUILT("SkillProjectileContainer::ClearBreakTimeProjectile");
}
int SkillProjectileContainer::GetCurrentProjectileCount(int) const {
    NOT_BUILT("SkillProjectileContainer::GetCurrentProjectileCount");
    return 0;
}
