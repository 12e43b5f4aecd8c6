/*
 * Changes the times of skills and states. ModCoolTime acts once on cooldowns when it begins and
 * keeps nothing to undo, while ModStateTime registers itself with the holder's state controller
 * for as long as the operation lasts.
 */
#include "skill/operations/TimeOperations.h"

#include "battle/BattleCreature.h"
#include "battle/StateController.h"
#include "battle/StateData.h"
#include "skill/CoolTimeManager.h"
#include "skill/SkillController.h"
#include "skill/ValueText.h"

void ModCoolTime::OnBegin() {
    CoolTimeManager& coolTimes = *OperationInfo->Creature->SkillController->CoolTimeManager;
    const int skillIndex = OperationInfo->GetValueInt(0);
    const int change = OperationInfo->GetValueInt(1);
    // The element in value 2 is read only for index 0; a named skill ignores it.
    if (skillIndex != 0) {
        coolTimes.ChangeCoolTime(skillIndex, change, _isRatio);
    } else {
        coolTimes.ChangeActiveSlotCoolTime(change, _isRatio,
                                           To<SkillAttributeType>(OperationInfo->GetValueString(2)));
    }
}

void ModStateTime::OnBegin() {
    OperationInfo->Creature->StateController->AddDurationModifier(this);
}
// Must mirror OnBegin, or the controller would keep a modifier whose operation has ended.
void ModStateTime::OnEnd() {
    OperationInfo->Creature->StateController->RemoveDurationModifier(this);
}
StateFlag ModStateTime::GetStateFlag() {
    return OperationInfo->GetValueFlag<StateFlag>(2);
}
