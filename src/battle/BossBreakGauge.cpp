// The gauge of a boss's resistance, and its breaks.
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BossHpBarController.h"
#include "battle/BossTacticData.h"
#include "battle/BreakTimeEffectController.h"
#include "battle/StatController.h"
#include "battle/StateData.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Timer.h"
#include "core/base/Numbers.h"
#include "platform/SceneObject.h"
#include "platform/Slider.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/SkillTriggers.h"
#include "skill/UsingSkillInfo.h"
#include "skill/operations/OperationController.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/SkillProjectileContainer.h"

namespace {
// Every timestamp of the gauge is taken from this clock, so they can be subtracted from one
// another.
int64_t now() {
    return GameManager::MainTimer->GetCurrentTimeMs();
}
/// By the attacker's power to break.
int worn(int64_t amount, const Ref<BattleCreature>& attacker) {
    // The stat is in thousandths on top of a base of 1000: an amount of 200 with a BreakPower of
    // 500 becomes 200 * 1500 / 1000 = 300. Without an attacker the amount stays as it is.
    const int64_t power =
        1000 + (attacker ? attacker->StatController->GetFinalStat(StatType::BreakPower) : 0);
    return toInt(roundEven(static_cast<float>(amount * power) / 1000.0f));
}
// Gives the extra wear in thousandths. An element outside the table gives 0, which leaves the wear
// at its usual size.
int64_t weaknessTo(SkillAttributeType element, const BossTacticData& tactic) {
    using enum SkillAttributeType;
    const std::pair<SkillAttributeType, int> weaknesses[] = {{Light, tactic.LightDecreasePower},
                                                             {Dark, tactic.DarkDecreasePower},
                                                             {Fire, tactic.FireDecreasePower},
                                                             {Water, tactic.WaterDecreasePower}};
    for (const auto& [each, weakness] : weaknesses) {
        if (each == element) return weakness;
    }
    return 0;
}
}  // namespace

// Needs BossTacticData to be set already. The maximum must be set before the current value, which
// starts full by copying it.
void BossHpBarController::SetUpGauge() {
    CCGauge->setActive(bool(BossTacticData));
    if (!BossTacticData) return;
    SetGaugeMax(BossTacticData->TotalGaugePower.first());
    CcGaugeCurrentValue = CcGaugeMaxValue;
    skillData = GameRoot::instance->SkillDataContainer.get(BossTacticData->SkillIndex);
    // Zero stands for never, so a recovery begun for the boss before can't shield this one in
    // IsRecovering.
    CcGaugeEventStartTime = RecoverStartTime = lastRegenTime = 0;
    BreakCount = 0;
    EventAppliedCreature = nullptr;
}
// Leaves the current value alone; the callers set or refill it themselves.
void BossHpBarController::SetGaugeMax(int value) {
    CcGaugeMaxValue = value;
    CCBarCurrent->setRange(0, static_cast<float>(value));
    CCBarLerp->setRange(0, static_cast<float>(value));
}

// The order matters: when UpdateRecoverGauge starts the refill, Regen already sees the new
// RecoverStartTime and adds the first portion in the same step.
void BossHpBarController::UpdateGauge() {
    UpdateRecoverGauge();
    Regen(now());
    const bool hasChanged = CcGaugeCurrentValue != lastCcBarValue;
    if (hasChanged) {
        CCBarCurrent->setValue(static_cast<float>(CcGaugeCurrentValue));
        lastCcBarValue = CcGaugeCurrentValue;
    }
    UpdateLastCCSlider(hasChanged);
}
void BossHpBarController::UpdateLastCCSlider(bool reset) {
    // A change restarts the approach. With LerpTimeCC at 1, the part grows by a tenth each step
    // and is applied to the gap still left, so the trailing bar starts slowly and speeds up.
    currentTimeCC = reset ? 0 : currentTimeCC + 0.1f;
    CCBarLerp->setValue(blend(CCBarLerp->value(), CCBarCurrent->value(), currentTimeCC / LerpTimeCC));
}

// ---- What wears it

void BossHpBarController::ApplyCCGauge(const Shared<OperationInfo>& operationInfo) {
    const OperationInfo& operation = *operationInfo;
    // An empty gauge takes no more wear, which keeps a running break from being started again, and
    // a recovering one is shielded too.
    if (!BossCreature || !BossTacticData || operation.Creature != BossCreature || CcGaugeCurrentValue <= 0 ||
        IsRecovering(now())) {
        return;
    }
    const Shared<StateData> state = operation.StateData();
    if (!state || !state->IsCc) return;
    if (operation.HasOperationFlag(OperationFlag::CheckConditionOnBegin) &&
        !SkillController::CheckMeetCondition(*BossCreature->SkillController->ModifierContainer,
                                             operation.OperationData(), operation.FiredInfo, BossCreature)) {
        return;
    }
    // Wear grows with the duration. A CcPower of 100 for 3000 ms gives 300, a BreakPower of 200
    // makes it 360, and a weakness of 500 makes it 1500 * 360 / 1000 = 540. The product is 64 bits
    // wide so that power times milliseconds can't overflow an int.
    const int64_t power =
        worn(int64_t(state->CcPower) * operation.DurationMs / 1000, operation.FiredCreature());
    ChangeCurrentCcGauge(static_cast<int>(
        (1000 + weaknessTo(operation.SkillAttributeType(), *BossTacticData)) * power / 1000));
}

// Each call takes the same base amount, whatever the damage was; only the attacker's BreakPower
// changes it, not the element.
void BossHpBarController::ApplyCcGaugeByDamage(const Ref<BattleCreature>& attacker) {
    if (!BossTacticData || IsRecovering(now()) || CcGaugeCurrentValue < 1) return;
    if (BossTacticData->DecreaseByDamage == 0) return;
    ChangeCurrentCcGauge(worn(BossTacticData->DecreaseByDamage, attacker));
}

void BossHpBarController::ChangeCurrentCcGauge(int decValue) {
    // Wear beyond what is left is lost and doesn't carry over into the next gauge.
    CcGaugeCurrentValue = std::max(0, CcGaugeCurrentValue - decValue);
    if (CcGaugeCurrentValue == 0) StartBreak();
}

// ---- The break

void BossHpBarController::StartBreak() {
    // Marks the break as running: UpdateRecoverGauge works only while this is set, and Regen
    // withholds its gain by the second.
    EventAppliedCreature = BossCreature;
    CcGaugeEventStartTime = now();
    const Ref<BreakTimeEffectController> effect = BreakTimeEffectController::Instance;
    if (effect) effect->StartBreakTime();
    ++BreakCount;
    const List<int>& sizes = BossTacticData->TotalGaugePower;
    // BreakCount has already gone up, so it is the index of the next size. With sizes 100, 150 and
    // 200, the first break sets 150, the second 200, and later ones stay at 200.
    SetGaugeMax(sizes[std::min(BreakCount, sizes.count() - 1)]);
    if (skillData) BossCreature->SkillController->UseSkill(skillData, nullptr, false, false);
    for (const auto& creature : BattleCreatureContainer::instance->GetAliveCreatures(nullptr)) {
        if (!creature || !creature->SkillController->HasPassiveSkill(SkillTriggerType::OnBreakTime)) continue;
        creature->SkillController->UseSkillByTrigger(make<OnBreakTime>(), false);
    }
    InBreakEffect = true;
}

// Decides at each step whether the break is over. It lasts while the boss is still using the break
// skill, and after that while an operation with the skill's index is found on it.
void BossHpBarController::UpdateRecoverGauge() {
    if (!EventAppliedCreature) return;
    if (!skillData) return StartRefill();
    const auto inUse = BossCreature->SkillController->UsingSkillInfo;
    if (inUse && inUse->SkillData == skillData) return;
    const auto operations = BossCreature->OperationController->FindBreakOperation(skillData->Index);
    if (operations.isEmpty()) return StartRefill();
    // The effect may end before the break does; InBreakEffect sees to it that this happens once
    // for each break.
    if (InBreakEffect && operations.first()->WillDurationEnd()) EndBreakEffect();
}

void BossHpBarController::StartRefill() {
    // Called again at each step until more than a second has passed since the break began, so even
    // a break without a skill lasts that long.
    if (now() - CcGaugeEventStartTime <= 1000) return DebugLog::Log("브레이크 1초이내에 리젠으로  들어옴");
    BossCreature->SkillProjectileContainer->ClearBreakTimeProjectile();
    // From here the break is over, and RecoverStartTime opens the second in which the gauge
    // refills and can't be worn.
    EventAppliedCreature = nullptr;
    RecoverStartTime = now();
    if (InBreakEffect) EndBreakEffect();  // the skill was cut short, or never began
}

void BossHpBarController::EndBreakEffect() {
    InBreakEffect = false;
    if (const Ref<BreakTimeEffectController> effect = BreakTimeEffectController::Instance)
        effect->EndBreakTime();
}

// Opens the same second of refill and shielding as the end of a break does, but leaves the break's
// own state untouched.
void BossHpBarController::StartRecover() {
    RecoverStartTime = now();
}

void BossHpBarController::Regen(int64_t currentTime) {
    if (IsRecovering(currentTime)) {
        // While recovering, each step adds 2 % of the maximum: 20 for a gauge of 1000, so 50 steps
        // would fill it from empty.
        CcGaugeCurrentValue = std::min(CcGaugeCurrentValue + CcGaugeMaxValue * 20 / 1000, CcGaugeMaxValue);
        return;
    }
    if (BossTacticData->RecoverPerSeconds < 1 || currentTime - lastRegenTime < 1000) return;
    // Set before the check for a break, so the seconds are counted on during it although nothing
    // is gained.
    lastRegenTime = currentTime;
    if (EventAppliedCreature) return;
    CcGaugeCurrentValue = std::min(CcGaugeCurrentValue + BossTacticData->RecoverPerSeconds, CcGaugeMaxValue);
}
