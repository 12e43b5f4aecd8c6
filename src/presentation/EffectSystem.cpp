#include "presentation/EffectSystem.h"

#include "battle/BattleCreature.h"
#include "core/GameManager.h"
#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(EffectSystem);

bool EffectSystem::CanShow(const Ref<BattleCreature>& firedCreature) {
    return GameManager::EffectSystem && !GameManager::SleepMode && firedCreature &&
           GameManager::GetCanSpawnEffect(firedCreature);
}

Ref<SceneObject> EffectSystem::BeginFireSkillEffect(const Shared<UsingSkillInfo>&, const Ref<BattleCreature>&,
                                                    const Shared<BeginFireSkillEffectData>&) {
    NOT_BUILT("EffectSystem::BeginFireSkillEffect");
    return nullptr;
}
Ref<SceneObject> EffectSystem::ReserveOperationEffect(const Shared<OperationInfo>&,
                                                      const Ref<BattleCreature>&,
                                                      const Shared<ReserveOperationEffectData>&) {
    NOT_BUILT("EffectSystem::ReserveOperationEffect");
    return nullptr;
}
Ref<SceneObject> EffectSystem::FireOperationEffect(const Shared<OperationInfo>&, const Ref<BattleCreature>&,
                                                   const Shared<FireOperationEffectData>&) {
    NOT_BUILT("EffectSystem::FireOperationEffect");
    return nullptr;
}
Ref<SceneObject> EffectSystem::ObjectApproachEffect(const Shared<FiredOperationInfo>&,
                                                    const Ref<BattleCreature>&, int,
                                                    const Shared<ObjectApproachEffectData>&) {
    NOT_BUILT("EffectSystem::ObjectApproachEffect");
    return nullptr;
}
Ref<SceneObject> EffectSystem::BeginOperationEffect(const Shared<OperationInfo>&, const Ref<BattleCreature>&,
                                                    const Shared<BeginOperationEffectData>&) {
    NOT_BUILT("EffectSystem::BeginOperationEffect");
    return nullptr;
}
Ref<SceneObject> EffectSystem::BeginProjectileEffect(const Shared<SkillProjectileInfo>&,
                                                     const Ref<BattleCreature>&,
                                                     const Shared<BeginProjectileEffectData>&) {
    NOT_BUILT("EffectSystem::BeginProjectileEffect");
    return nullptr;
}
Ref<SceneObject> EffectSystem::EndOperationEffect(const Shared<OperationInfo>&, const Ref<BattleCreature>&,
                                                  const Shared<EndOperationEffectData>&,
                                                  const Shared<SkillProjectileInfo>&) {
    NOT_BUILT("EffectSystem::EndOperationEffect");
    return nullptr;
}

Ref<SceneObject> EffectSystem::BeginStunEffect(const Shared<OperationInfo>&) {
    NOT_BUILT("EffectSystem::BeginStunEffect");
    return nullptr;
}
void EffectSystem::BeginFrozenEffect(const Shared<OperationInfo>&) {
    NOT_BUILT("EffectSystem::BeginFrozenEffect");
}
void EffectSystem::BeginMaterialEffect(MaterialEffectType, const Shared<OperationInfo>&) {
    NOT_BUILT("EffectSystem::BeginMaterialEffect");
}
void EffectSystem::BeginDamageEffect(const Ref<BattleCreature>&) {
    NOT_BUILT("EffectSystem::BeginDamageEffect");
}
void EffectSystem::CreateDeadEffect(const std::string&, Vec3, const Ref<BattleCreature>&) {
    NOT_BUILT("EffectSystem::CreateDeadEffect");
}
void EffectSystem::CreateRunEffect(Vec3) {
    NOT_BUILT("EffectSystem::CreateRunEffect");
}
Routine EffectSystem::EndLevelUpEffect(Ref<SceneObject>) {
    NOT_BUILT("EffectSystem::EndLevelUpEffect");
    co_return;
}
Routine EffectSystem::ReleaseUIEffect(Ref<SceneObject>, Shared<Pool>, float) {
    NOT_BUILT("EffectSystem::ReleaseUIEffect");
    co_return;
}
