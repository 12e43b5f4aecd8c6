#pragma once
#include "battle/BattleCreature.h"
#include "skill/SkillController.h"
#include "skill/SkillTriggers.h"

/// Tells a creature of an event. `fill` is asked for the rest of it only when a passive skill waits for such:
///
///     triggerPassives<OnDie>(fallen, attacker, fallen, skillIndex);
template <class Trigger, class Fill>
void triggerPassives(const Ref<BattleCreature>& receiver, const Ref<BattleCreature>& cause,
                     const Ref<BattleCreature>& target, int skillIndex, Fill fill) {
    if (!receiver || !receiver->SkillController->HasPassiveSkill(Trigger::Type)) return;
    const Shared<Trigger> trigger = New;
    trigger->TriggerCreature = cause;
    trigger->TargetCreatures = {target};
    trigger->SkillIndex = skillIndex;
    fill(*trigger);
    receiver->SkillController->UseSkillByTrigger(trigger, false);
}
template <class Trigger>
void triggerPassives(const Ref<BattleCreature>& receiver, const Ref<BattleCreature>& cause,
                     const Ref<BattleCreature>& target, int skillIndex) {
    triggerPassives<Trigger>(receiver, cause, target, skillIndex, [](Trigger&) {});
}
