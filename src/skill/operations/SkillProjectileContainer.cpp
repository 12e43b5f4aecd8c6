#include "skill/operations/SkillProjectileContainer.h"

#include "platform/NotBuilt.h"

void SkillProjectileContainer::Update(int) {
    NOT_BUILT("SkillProjectileContainer::Update");
}
void SkillProjectileContainer::ClearBreakTimeProjectile() {
    NOT_BUILT("SkillProjectileContainer::ClearBreakTimeProjectile");
}
