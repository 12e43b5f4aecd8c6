#include "presentation/EffectSystem.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(EffectSystem);

void EffectSystem::BeginDamageEffect(const Ref<BattleCreature>&) {
    NOT_BUILT("EffectSystem::BeginDamageEffect");
}
void EffectSystem::CreateDeadEffect(const std::string&, Vec3, const Ref<BattleCreature>&) {
    NOT_BUILT("EffectSystem::CreateDeadEffect");
}
Routine EffectSystem::EndLevelUpEffect(Ref<SceneObject>) {
    NOT_BUILT("EffectSystem::EndLevelUpEffect");
    co_return;
}
