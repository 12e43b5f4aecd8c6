/*
 * Fills a live operation with its values and tells how long it lasts. InitOperationData takes the
 * row from the fire record, ApplyModifiers then lets the firer's skill modifiers change those
 * fields, and RecalculateValue does the same for the value texts. InitFinalOperationDurationMs is
 * a later step, as it finds the state through the Runtime and asks the holding creature. The
 * duration queries compare ElapsedTimeMs with DurationMs as these steps left it.
 */
#include "skill/operations/OperationInfo.h"

#include "battle/BattleCreature.h"
#include "battle/BreakTimeEffectController.h"
#include "battle/IStateModifier.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "battle/StateData.h"
#include "core/CreateVector3.h"
#include "core/base/Numbers.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/operations/SkillModifierContainer.h"

int FiredOperationInfo::SkillIndex() const {
    return SkillData ? SkillData->Index : 0;
}
int FiredOperationInfo::OperationNo() const {
    return OperationData ? OperationData->OperationNo : 0;
}

// Reads FiredSkillData where SkillIndex reads SkillData, so the two can differ. 0 means there is
// none.
int OperationInfo::FiredSkillIndex() const {
    return FiredInfo && FiredInfo->FiredSkillData ? FiredInfo->FiredSkillData->Index : 0;
}
SkillAttributeType OperationInfo::SkillAttributeType() const {
    return FiredInfo && FiredInfo->SkillData ? FiredInfo->SkillData->SkillAttrTypeEnum
                                             : ::SkillAttributeType::None;
}
DamageFlag OperationInfo::DamageAttributeType() const {
    return FiredInfo && FiredInfo->SkillData ? FiredInfo->SkillData->DamageAttrTypeEnum : DamageFlag();
}

// Goes through GetValueString, so a modified text wins over the row's. Parts lose the blanks
// around them: "a, b" cut at ',' gives "a" and "b".
List<std::string> OperationInfo::GetValueStrings(int index, char seperator) const {
    const std::string text = GetValueString(index);
    if (text.empty()) return nullptr;
    List<std::string> parts = New;
    for (const std::string& part : split(text, std::string(1, seperator))) parts.add(std::string(trim(part)));
    return parts;
}
// A reserved operation has no Runtime. The cast of a null pointer gives null, so it has no state
// here, just like a runtime that is no IStateModifier.
Shared<StateData> OperationInfo::StateData() const {
    auto* modifier = dynamic_cast<IStateModifier*>(Runtime.get());
    return modifier ? modifier->GetStateData() : nullptr;
}

// The row must go in first, as the modifiers take what a field holds as their base. Without a row
// nothing is touched.
void OperationInfo::InitOperationData() {
    const ::OperationData* data = Data();
    if (!data) return;
    StackCount = ElapsedDelayTimeMs = ElapsedTimeMs = 0;
    TickedTimeMs = 0;
    Expired = false;
    DurationMs = data->DurationMs;
    TickTimeMs = data->TickTimeMs;
    Type = data->Type;
    TargetType = data->TargetType;
    AreaOffsetMm = data->AreaOffsetMm;
    RadiusMm = data->RadiusMm;
    DelayMs = data->DelayMs;
    Angle = data->Angle;
    // Zero means that no direction is forced: OperationQueue::FindTargetsInArea then aims along
    // its usual direction.
    ForcedDirection = data->ForcedDirection.isEmpty()
                          ? Utility::Vector3::zero
                          : CreateVector3::MakeUtilityVector3FromVector2ByInt1000(data->ForcedDirection);
    Width = data->Width;
    State = data->State;
    HitChance = data->HitChance;
    Flags = data->Flags;

    // FiredInfo can't be null here, since Data() found the row through it. Without a firer the
    // row's plain values stay.
    const Ref<BattleCreature> firer = FiredInfo->FiredCreature;
    if (firer && firer->SkillController->ModifierContainer->IsReadyModifier()) ApplyModifiers(*firer);
}
void OperationInfo::ApplyModifiers(BattleCreature& firer) {
    const SkillModifierContainer& modifiers = *firer.SkillController->ModifierContainer;
    const int skill = SkillIndex(), no = OperationNo();
    const auto number = [&](int& field, OperationFieldType type) {
        field = modifiers.GetModifiedInt(skill, no, type, 0, field);
    };
    Type = modifiers.GetModifiedT(skill, no, OperationFieldType::Type, 0, Type);
    number(DurationMs, OperationFieldType::DurationMs);
    number(TickTimeMs, OperationFieldType::TickTimeMs);
    number(RadiusMm, OperationFieldType::RadiusMm);
    number(Angle, OperationFieldType::Angle);
    number(Width, OperationFieldType::Width);
    TargetType = modifiers.GetModifiedT(skill, no, OperationFieldType::TargetType, 0, TargetType);
    State = modifiers.GetModifiedString(skill, no, OperationFieldType::State, 0, State, false);
    // InitOperationData doesn't set this field, so the base is what it already holds, 0 in a new
    // operation.
    number(AddStateCount, OperationFieldType::AddStateCount);
    RecalculateValue(modifiers);
}

// Starts from the row's texts, not from Values, by passing no override list.
void OperationInfo::RecalculateValue(const SkillModifierContainer& modifiers) {
    const ::OperationData& data = *Data();
    const List<std::string> values = New;
    bool hasChanged = false;
    const int count = std::max(data.Values.count(), 1);  // one without values can be given one
    for (int i = 0; i < count; ++i) {
        const std::string value = data.GetOperationValueString(i, nullptr);
        const std::string modified = modifiers.GetModifiedString(SkillIndex(), OperationNo(),
                                                                 OperationFieldType::Value, i, value, true);
        // A text that differs in case alone counts as unchanged, and the row's spelling is kept.
        const bool isOther = !equalsIgnoringCase(modified, value);
        values.add(isOther ? modified : value);
        hasChanged |= isOther;
    }
    // The getters read either Values or the row's list as a whole, so unchanged texts have to be
    // in it too: {"10", "20"} with the second changed to "30" becomes {"10", "30"}.
    if (hasChanged) Values = values;
}

// Call it once, after the Runtime is there: it changes DurationMs in place, so a second call would
// add the bonuses again. A duration of 0 stays 0.
void OperationInfo::InitFinalOperationDurationMs() {
    const Shared<::StateData> state = StateData();
    if (DurationMs == 0 || !state) return;
    const std::string& type = state->StateType;
    int added = Creature->StateController->GetAddedStateDurationMs(type, false);
    int multed = Creature->StateController->GetMultedStateDurationMs(type, false);
    // The holder is asked with false and the firer with true. Their bonuses are summed first and
    // applied together, so the two ratios don't multiply each other.
    if (const Ref<BattleCreature> firer = FiredCreature()) {
        added += firer->StateController->GetAddedStateDurationMs(type, true);
        multed += firer->StateController->GetMultedStateDurationMs(type, true);
    }
    DurationMs = static_cast<int>(StatController::MultAndAddStat(DurationMs, multed, added));
}

namespace {
/// The player's creature makes the break of a boss last longer.
int stretched(int durationMs) {
    const Ref<BattleCreature> hero = Player::battleCreature;
    // In thousandths: a stat of 200 gives 1200, and 5000 ms become 6000. Without a hero 1000
    // leaves the duration as it is. The 64 bits keep the product from overflowing, which in an int
    // would happen at 1000 from about 2,147,484 ms on.
    const int64_t ratio = 1000 + (hero ? hero->StatController->GetFinalStat(StatType::BreakTimeRatio) : 0);
    return toInt(static_cast<float>(durationMs * ratio) * 0.001f);
}
}  // namespace
bool OperationInfo::IsDurationEnded() const {
    return ElapsedTimeMs >= (IsBreakTimeOperation ? stretched(DurationMs) : DurationMs);
}
// True from one second before the end and also after it: 3000 ms answer yes from 2000 elapsed.
bool OperationInfo::WillDurationEnd() const {
    return ElapsedTimeMs + 1000 >= (IsBreakTimeOperation ? stretched(DurationMs) : DurationMs);
}
// Goes by whether a break is running now, not by IsBreakTimeOperation as the two queries above do.
int OperationInfo::GetBreakDurationMs() const {
    const Ref<BreakTimeEffectController> effect = BreakTimeEffectController::Instance;
    return effect && effect->InBreak ? stretched(DurationMs) : DurationMs;
}
