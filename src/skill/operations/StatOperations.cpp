/*
 * Keeps a stat modifier on the creature that holds the operation. UpdateStat computes the amount
 * into _statHolder, and the StatController is told whenever it must count again. While active it
 * also listens to the firer's modifiers, as these can change the amount.
 */
#include "skill/operations/StatOperations.h"

#include "battle/BattleCreature.h"
#include "battle/StatController.h"
#include "skill/SkillController.h"
#include "skill/operations/SkillModifierContainer.h"

void SetStatBase::OnBegin() {
    UpdateStat();
    if (const auto firer = GetFiredCreature()) {
        firer->SkillController->ModifierContainer->AddModifyListener(this);
    }
    OperationInfo->Creature->StatController->AddModifier(this);
}
// Undoes both registrations of OnBegin, so neither controller keeps a pointer to an ended
// operation.
void SetStatBase::OnEnd() {
    OperationInfo->Creature->StatController->RemoveModifier(this);
    if (const auto firer = GetFiredCreature()) {
        firer->SkillController->ModifierContainer->RemoveModifyListener(this);
    }
}
void SetStatBase::OnStackCountChanged() {
    // The stack count does not enter _statHolder, so marking the modifier is enough.
    if (isEnable) OperationInfo->Creature->StatController->MakeDirtyModifier(this);
}
void SetStatBase::OnModified(int skillIndex, int operationNo, OperationFieldType fieldType, int) {
    using enum OperationFieldType;
    // Only these three fields enter the amount.
    if (fieldType != Value && fieldType != SkillPower && fieldType != SkillPowerR) return;
    if (OperationInfo->BelongsTo(skillIndex, operationNo)) UpdateStat();
}

void SetStatBase::UpdateStat() {
    int amount = 0;
    if (isEnable) {
        const auto modified = [this](OperationFieldType field) {
            return StatController::GetModified(GetFiredCreature(), OperationInfo->SkillIndex(),
                                               OperationInfo->OperationNo(), field);
        };
        amount = static_cast<int>(StatController::MultAndAddStat(
            OperationInfo->GetValueInt(0), modified(OperationFieldType::SkillPowerR),
            modified(OperationFieldType::SkillPower), true));
    }
    // An unchanged amount spares the creature a new count of its stats.
    if (amount == _statHolder) return;
    _statHolder = amount;
    OperationInfo->Creature->StatController->MakeDirtyModifier(this);
}
