#include "skill/operations/HealthOperations.h"

#include "battle/BattleCreature.h"
#include "battle/StatController.h"

void GetHeal::OnBegin() {
    const ::OperationInfo& operation = *OperationInfo;
    int64_t amount = 0;
    bool isPercent = false;
    GetInstantHealInfo(amount, isPercent);
    operation.Creature->StatController->GiveHeal(amount, operation.FiredCreature(), operation.OperationUid,
                                                 operation.OperationNo(), operation.SkillIndex(), 1,
                                                 isPercent);
}
void GetHeal::GetInstantHealInfo(int64_t& amount, bool&) {
    amount = OperationInfo->GetValueLong(0);
}
