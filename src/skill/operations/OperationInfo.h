#pragma once
#include <string>

#include "skill/SkillAttributeType.h"
#include "skill/operations/FiredOperationInfo.h"
#include "skill/operations/IOperationRuntime.h"
#include "skill/operations/OperationData.h"

enum class DamageFlag : int32_t;
class SkillModifierContainer;
struct StateData;

/// One live operation: reserved by the creature that fired it, or on the creature that it acts on. Each of
/// those has one of its own, and all of one firing have the same uid.
///
/// Who shows an operation keeps it as it keeps everything shared, and looks at Expired: one that somebody
/// still holds is never used again for another.
struct OperationInfo {
    int64_t OperationUid = 0;
    OperationType Type{};
    OperationTargetType TargetType{};
    Ref<BattleCreature> Creature;  // whom it is on; none while it is reserved
    List<int> AreaOffsetMm;        // what is missing is 0
    int RadiusMm = 0;
    int Width = 0;
    int Angle = 0;
    Utility::Vector3 ForcedDirection;
    List<std::string> Values;  // only when its firer's skill modifiers change one
    List<int> DelayMs;
    int LastDelayMs = 0;  // its way to its holder
    int ElapsedDelayTimeMs = 0;
    int ElapsedTimeMs = 0;
    float TickedTimeMs = 0;
    std::string State;
    int AddStateCount = 0;
    int DurationMs = 0;
    int TickTimeMs = 0;
    int HitChance = 0;
    List<OperationFlag> Flags;
    int StackCount = 0;  // of the state that it brought
    bool Expired = false;
    bool IsWithdrawn = false;  // ends whatever its duration
    Shared<FiredOperationInfo> FiredInfo;
    Shared<IOperationRuntime> Runtime;
    bool IsBreakTimeOperation = false;  // of the skill that a boss uses while it is broken

    // ---- How it was fired
    Shared<::SkillData> SkillData() const { return FiredInfo ? FiredInfo->SkillData : nullptr; }
    Shared<::OperationData> OperationData() const { return FiredInfo ? FiredInfo->OperationData : nullptr; }
    Ref<BattleCreature> FiredCreature() const { return FiredInfo ? FiredInfo->FiredCreature : nullptr; }
    Ref<BattleCreature> TargetCreature() const { return FiredInfo ? FiredInfo->TargetCreature : nullptr; }
    List<Ref<BattleCreature>> TargetCreatures() const {
        return FiredInfo ? FiredInfo->TargetCreatures : nullptr;
    }
    Utility::Vector3 FiredPosition() const {
        return FiredInfo ? FiredInfo->FiredPosition : Utility::Vector3::zero;
    }
    Utility::Vector3 FiredDirection() const {
        return FiredInfo ? FiredInfo->FiredDirection : Utility::Vector3::zero;
    }
    Utility::Vector3 FiredTargetPosition() const {
        return FiredInfo ? FiredInfo->FiredTargetPosition : Utility::Vector3::zero;
    }
    Shared<ISkillTriggerInfo> TriggerInfo() const { return FiredInfo ? FiredInfo->TriggerInfo : nullptr; }
    int SkillLevel() const { return FiredInfo ? FiredInfo->SkillLevel : 1; }
    int TickIndex() const { return FiredInfo ? FiredInfo->TickIndex : 0; }
    bool IsBaseAttack() const { return FiredInfo && FiredInfo->IsBaseAttack; }
    int SkillIndex() const { return FiredInfo ? FiredInfo->SkillIndex() : 0; }
    int FiredSkillIndex() const;
    int OperationNo() const { return FiredInfo ? FiredInfo->OperationNo() : 0; }
    ::SkillAttributeType SkillAttributeType() const;
    DamageFlag DamageAttributeType() const;

    // ---- Its values: with the firer's skill modifiers and level, and with expressions
    int GetValueInt(int index, int defaultValue = 0) const {
        return static_cast<int>(GetValueLong(index, defaultValue));
    }
    int64_t GetValueLong(int index, int64_t defaultValue = 0) const {
        const auto* data = Data();
        return data ? data->GetOperationValueInt(*this, index, defaultValue) : 0;
    }
    bool GetValueBool(int index, bool defaultValue = false) const {
        const auto* data = Data();
        return data && data->GetOperationValueBool(index, Values, defaultValue);
    }
    std::string GetValueString(int index) const {
        const auto* data = Data();
        return data ? data->GetOperationValueString(index, Values) : std::string();
    }
    /// None for an empty text.
    List<std::string> GetValueStrings(int index, char seperator) const;
    template <class T>
    T GetValueEnum(int index) const {
        const auto* data = Data();
        return data ? data->template GetOperationValueEnum<T>(index, Values, T()) : T();
    }
    template <class T>
    List<T> GetValueEnums(int index) const {
        const auto* data = Data();
        return data ? data->template GetOperationValueEnums<T>(index, Values) : nullptr;
    }
    template <class T>
    T GetValueFlag(int index) const {
        const auto* data = Data();
        return data ? data->template GetOperationValueFlag<T>(index, Values) : T();
    }
    bool HasOperationFlag(OperationFlag flag) const { return Flags && Flags.contains(flag); }
    /// operationNo 0: any of the skill's.
    bool BelongsTo(int skillIndex, int operationNo) const {
        return SkillIndex() == skillIndex && (operationNo == 0 || OperationNo() == operationNo);
    }
    /// The row of the state that it brings, or none.
    Shared<::StateData> StateData() const;

    // ---- Its life
    /// Takes all from the fire record, as the firer's skill modifiers change it.
    void InitOperationData();
    /// States last longer or shorter on some creatures.
    void InitFinalOperationDurationMs();
    void UpdateDelay(int deltaTimeMs) { ElapsedDelayTimeMs += deltaTimeMs; }
    bool IsReady() const { return ElapsedDelayTimeMs >= LastDelayMs; }
    bool IsDurationEnded() const;
    /// Within its last second.
    bool WillDurationEnd() const;
    int GetBreakDurationMs() const;
    /// It ends with the next step, even one that lasts for ever.
    void Withdraw() { Expired = IsWithdrawn = true; }
    /// Ends it without a word. Whoever drops one before its end calls this: it and its runtime hold each
    /// other.
    void Close() {
        Expired = true;
        Runtime = nullptr;
        FiredInfo = nullptr;
    }

private:
    void ApplyModifiers(BattleCreature& firer);
    void RecalculateValue(const SkillModifierContainer& modifiers);
    const ::OperationData* Data() const { return FiredInfo ? FiredInfo->OperationData.get() : nullptr; }
};
