/*
 * Changes the damage of hits through modifiers that are registered with the holder's
 * StatController from OnBegin to OnEnd. SetDamage overwrites the amount and pays for each hit with
 * a stack, so it runs out. ModAttackByBoss scales the amount by a ratio, depending on whether the
 * other creature is a boss, and uses up nothing. In both, Modify returns false when it leaves the
 * hit alone.
 */
#include "skill/operations/DamageModifierOperations.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/DamageFlag.h"
#include "battle/StatController.h"
#include "battle/StateController.h"

// ---- SetDamage

int SetDamage::GetAddStateCount() {
    const int count = OperationInfo->GetValueInt(0);
    // Begin asks for this many stacks. 3 gives three hits, while 0 or less asks for the largest
    // int and leaves the limit to the state.
    return count < 1 ? std::numeric_limits<int>::max() : count;
}
void SetDamage::OnBegin() {
    OperationInfo->Creature->StatController->AddDamageModifier(this);
}
void SetDamage::OnEnd() {
    OperationInfo->Creature->StatController->RemoveDamageModifier(this);
}
bool SetDamage::Modify(const Ref<BattleCreature>&, int64_t& amount, DamageFlag& damageFlag) {
    // With no stacks left the hit passes unchanged, even if the modifier is still registered.
    if (!IsValid()) return false;
    const DamageFlag flags = OperationInfo->GetValueFlag<DamageFlag>(2);
    const bool isCleared = OperationInfo->GetValueFlag<DamageFlag>(3) != DamageFlag::None;
    amount = OperationInfo->GetValueLong(1);
    damageFlag |= flags;
    // Taking the flags off undoes the line above as well. If the hit has flags 6 and the value is
    // 2, it ends with 4 here, or with 6 when nothing is to be cleared.
    if (isCleared) damageFlag = static_cast<DamageFlag>(numberOf(damageFlag) & ~numberOf(flags));
    // Added last, so that clearing can't remove it.
    damageFlag |= DamageFlag::Modified;
    SetStackCount(OperationInfo->StackCount - 1);
    // Reported after the stack is taken, so that the controller finds the new count.
    OperationInfo->Creature->StateController->OnStateChanged(this);
    return true;
}

// ---- ModAttackByBoss

void ModAttackByBoss::OnInit() {
    // Read once here, because OnBegin needs the ratios to decide where to register.
    _isBossHolder = OperationInfo->GetValueBool(0);
    _addAttackRatioHolder = OperationInfo->GetValueInt(1);
    _addDamageRatioHolder = OperationInfo->GetValueInt(2);
}
void ModAttackByBoss::OnBegin() {
    StatController& stats = *OperationInfo->Creature->StatController;
    if (_addAttackRatioHolder != 0) stats.AddAttackModifier(this);
    if (_addDamageRatioHolder != 0) stats.AddDamageModifier(this);
}
void ModAttackByBoss::OnEnd() {
    StatController& stats = *OperationInfo->Creature->StatController;
    stats.RemoveAttackModifier(this);
    stats.RemoveDamageModifier(this);
}

bool ModAttackByBoss::CheckBoss(const Ref<BattleCreature>& creature) const {
    // A creature without CreateInfo matches neither setting, so its hits aren't changed.
    return creature && creature->CreateInfo && creature->CreateInfo->IsBoss == _isBossHolder;
}
bool ModAttackByBoss::ModifyBy(int ratio, const Ref<BattleCreature>& other, int64_t& amount,
                               DamageFlag damageFlag) const {
    if (!CheckBoss(other) || HasFlag(damageFlag, DamageFlag::IgnoreModAttackByBoss)) return false;
    if (ratio == 0) return true;
    amount =
        StatController::MultAndAddStat(amount, int64_t(ratio) * std::max(OperationInfo->StackCount, 1), 0);
    return true;
}
bool ModAttackByBoss::Modify(const Ref<BattleCreature>& damaged, const Shared<SkillData>&, int64_t& amount,
                             DamageFlag& damageFlag) {
    // When the holder attacks, the creature that is hit is checked; in the overload below the
    // holder is hit and the attacker is checked.
    return ModifyBy(_addAttackRatioHolder, damaged, amount, damageFlag);
}
bool ModAttackByBoss::Modify(const Ref<BattleCreature>& attacker, int64_t& amount, DamageFlag& damageFlag) {
    return ModifyBy(_addDamageRatioHolder, attacker, amount, damageFlag);
}
