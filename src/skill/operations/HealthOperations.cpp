/*
 * Turns the values of an operation into changes of its creature's HP and mana. The OnBegin methods
 * ask a virtual GetInstant method for the amount and pass the result to the creature's
 * StatController, so a variant replaces only the calculation. Damage over time goes without that
 * hook: it works from OnTick, through the same giveDamage helper. Nothing is kept here between
 * calls; the values are read from OperationInfo each time.
 */
#include "skill/operations/HealthOperations.h"

#include "battle/BattleCreature.h"
#include "battle/DamageFlag.h"
#include "battle/StatController.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"

namespace {
void giveDamage(const Shared<OperationInfo>& operation, int64_t amount, DamageFlag flags, int stackCount) {
    int64_t finalDamage = 0;
    operation->Creature->StatController->GiveDamage(
        amount, operation->FiredCreature(), operation, operation->OperationUid, operation->OperationNo(),
        operation->SkillData(), operation->SkillLevel(), stackCount, flags, finalDamage, false);
}
/// 0 once the firer has gone.
int64_t attackAmount(const OperationInfo& operation) {
    // The firer is looked up at each call, so GetDotR goes on ticking with an amount of 0 after
    // its firer has gone.
    const Ref<BattleCreature> firer = operation.FiredCreature();
    return firer ? firer->StatController->GetAttackAmountByPower(operation.GetValueInt(0), DamageFlag::None)
                 : 0;
}
}  // namespace

// ---- Damage

void GetDamage::OnBegin() {
    // The target may have gone meanwhile: who stands in its place is hit all the same.
    if (GameManager::WaveEnd || !OperationInfo->TargetCreature().wasSet() ||
        !OperationInfo->TargetCreatures()) {
        return;
    }
    int64_t amount = 0;
    DamageFlag flags{};
    GetInstantDamageInfo(amount, flags);
    giveDamage(OperationInfo, amount, flags, 1);
}
void GetDamage::GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag) {
    amount = OperationInfo->GetValueLong(0);
    damageFlag = OperationInfo->GetValueFlag<DamageFlag>(1) | OperationInfo->DamageAttributeType();
}
void GetDamageR::GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag) {
    amount = attackAmount(*OperationInfo);
    damageFlag = OperationInfo->GetValueFlag<DamageFlag>(1) | OperationInfo->DamageAttributeType();
    if (amount == 0) DebugLog::LogError("데미지 0");
}
void GetDamageByHpR::GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag) {
    // Measured on the holder, not the firer. Unlike GetDamage and GetDamageR, the ratios of HP
    // leave DamageAttributeType out of the flags.
    amount = OperationInfo->Creature->StatController->GetHpAmountByCurrentHp(OperationInfo->GetValueInt(0));
    damageFlag = OperationInfo->GetValueFlag<DamageFlag>(1);
}
void GetDamageByMaxHpR::GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag) {
    amount = OperationInfo->Creature->StatController->GetHpAmountByMaxHp(OperationInfo->GetValueInt(0));
    damageFlag = OperationInfo->GetValueFlag<DamageFlag>(1);
}
void GetDotR::OnTick() {
    // The flags stand at index 2 here, not 1, and Dot is added whatever the data says.
    const DamageFlag flags = OperationInfo->GetValueFlag<DamageFlag>(2) | DamageFlag::Dot;
    giveDamage(OperationInfo, attackAmount(*OperationInfo), flags, OperationInfo->StackCount);
}

// ---- Heals

void GetHeal::OnBegin() {
    int64_t amount = 0;
    bool isPercent = false;
    GetInstantHealInfo(amount, isPercent);
    OperationInfo->Creature->StatController->GiveHeal(
        amount, OperationInfo->FiredCreature(), OperationInfo->OperationUid, OperationInfo->OperationNo(),
        OperationInfo->SkillIndex(), 1, isPercent);
}
void GetHeal::GetInstantHealInfo(int64_t& amount, bool&) {
    amount = OperationInfo->GetValueLong(0);
}
void GetHealByMaxHpR::GetInstantHealInfo(int64_t& amount, bool& isPercent) {
    amount = OperationInfo->Creature->StatController->GetHpAmountByMaxHp(OperationInfo->GetValueInt(0));
    isPercent = true;
}

// ---- Mana

void GetMana::OnBegin() {
    StatController& stats = *OperationInfo->Creature->StatController;
    const int amount = GetInstantManaInfo();
    // Only a gain is scaled by MpRecoverPower. A loss is handed on unscaled and as a positive
    // number, and 0 also goes that way.
    if (amount > 0) {
        stats.AddMp(static_cast<int>(amount * stats.GetFinalStat(StatType::MpRecoverPower) /
                                     StatController::StatMultiplyFactor));
    } else {
        stats.ConsumeMp(-amount);
    }
}
int GetMana::GetInstantManaInfo() {
    return OperationInfo->GetValueInt(0);
}
int GetManaR::GetInstantManaInfo() {
    const int maxMp = OperationInfo->Creature->StatController->GetMaxMp();
    // Multiplying before dividing keeps the ratio in whole numbers: 50 of a full mana of 300 gives
    // 15000 / 1000 = 15, while 50 / 1000 first would give 0.
    return OperationInfo->GetValueInt(1) + OperationInfo->GetValueInt(0) * maxMp / 1000;
}
