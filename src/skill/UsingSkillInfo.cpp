/*
 * Prepares the tick times for one use of a skill, starting from the skill's own and putting in the
 * ones that the creature's modifiers set.
 */
#include "skill/UsingSkillInfo.h"

#include "battle/BattleCreature.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/operations/SkillModifierContainer.h"

void UsingSkillInfo::InitSkillTickTime(const Ref<BattleCreature>& firedCreature) {
    SkillTickTimeList = SkillData->TickTime;
    if (SkillTickTimeList.isEmpty()) return;
    const auto changes = firedCreature->SkillController->ModifierContainer->FindModifier(
        SkillData->Index, 0, OperationFieldType::SkillTickTime, 0, SkillModifier::ModifyType::Set);
    if (!changes) return;
    // The replacements go into a copy, because SkillData belongs to the skill and its ticks are
    // still compared below.
    SkillTickTimeList = SkillTickTimeList.copy();
    for (const auto& change : changes) {
        for (int i = 0; i < SkillTickTimeList.count(); ++i) {
            const auto tick = ::SkillData::CreateTickTimeData(i, change->Value);
            // A change replaces the tick that has its time: with ticks at 200 and 500, a change
            // for 500 touches index 1. Comparing with the original list keeps earlier replacements
            // from affecting the match, and the last matching change wins.
            if (tick->TickMs == SkillData->TickTime[i]->TickMs) SkillTickTimeList[i] = tick;
        }
    }
}
