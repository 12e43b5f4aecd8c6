#pragma once
#include <array>

#include "skill/ITriggerValueGetter.h"
#include "skill/OperationColumns.h"
#include "skill/SkillAttributeType.h"
#include "skill/SkillTriggerType.h"

enum class DamageFlag : int32_t;
struct OperationData;
enum class OperationFieldType : int32_t;
class Shape;

NAMED_ENUM(SkillTriggerFlag, None, IgnoreCc, CanUseOnBattleEnd, CanUseWhenDied, IgnoreBonusSkillLevel,
           IgnoreCoolTimeSpeed, IgnoreCoolTimeChange, CancelUsingSkill)
NAMED_ENUM(SkillTargetType, Myself, Ally, Friend, Enemy, RandomEnemy, TriggerTarget, Trigger)

/// A moment of a skill that is used over time.
struct SkillTickTime {
    int TickIndex = 0;
    int TickMs = 0;               // since the start
    List<int> OperationNo = New;  // those that it fires; empty: all
};

/// One skill: how it is used, and up to five things that it does. Shared by all creatures; whatever differs
/// between them is asked for with the creature.
struct SkillData : ITriggerValueGetter {
    static constexpr int MaxOperationCount = 5;
    NAMED_ENUM_IN(SkillActiveConditionType, None, BattleType, BattleDefineCode, EnemyCount, AllyCount,
                  SummoneeCount, BossExist, ChapterIndex, HpRatio, State, MpRatio, StateCount, IsCoolTime)
    NAMED_ENUM_IN(ValueComparer, Equal, More, Less, MoreOrEqual, LessOrEqual, NotEqual)

    std::string SkillGradeType;
    std::string SkillAttrType;
    int Index = 0;
    std::string TriggerType;
    List<std::string> TriggerValue = New;
    int TriggerRatio = 0;          // in thousandths
    bool TriggerDisabled = false;  // off until something switches it on
    List<std::string> TriggerFlag = New;
    List<std::string> ActiveCondition = New;
    int Mp = 0;
    int ReqHpRatio = 0;  // what it costs, in thousandths of the present HP
    int CoolTimeMs = 0;
    List<int> InitialCoolTimeMs = New;
    int DurationTimeMs = 0;  // above 0: used over time
    List<std::string> TickTimeValue = New;
    std::string TargetType;
    int TargetCount = 0;        // 0: all
    int MaxRangeMm = 0;         // 0: everywhere
    int FireTargetRangeMm = 0;  // 0: all targets are hit
    bool RetargetOnFire = false;
    bool ViewTargetWhileUse = false;
    bool UseMyDirectionWhileUse = false;  // its user may turn meanwhile
    std::array<OperationColumns, MaxOperationCount> Operations;
    int NextIndex = 0;
    int FollowLevelIndex = 0;   // whose level it has
    int FollowModifyIndex = 0;  // whose modifiers it has

    // Read from the texts above.
    SkillAttributeType SkillAttrTypeEnum{};
    DamageFlag DamageAttrTypeEnum{};
    ::SkillTriggerType SkillTriggerType{};
    List<::SkillTriggerFlag> SkillTriggerFlag = New;
    SkillActiveConditionType ActiveConditionType{};
    ::SkillTargetType SkillTargetType{};
    List<Shared<SkillTickTime>> TickTime = New;

    void describe(Shape& shape);
    /// A name that no enum has throws.
    void ReadNames();

    bool IsActiveSkill() const { return SkillTriggerType == ::SkillTriggerType::None; }
    bool IsPassiveSkill() const { return !IsActiveSkill(); }
    bool IsDurationalSkill() const { return DurationTimeMs > 0; }
    SkillAttributeType GetSkillAttrType() const { return SkillAttrTypeEnum; }
    DamageFlag GetDamageAttrType() const { return DamageAttrTypeEnum; }

    // As the creature's skill modifiers change them; 0 without a creature.
    int GetModified(const Ref<BattleCreature>& firedCreature, OperationFieldType fieldType,
                    int original) const;
    int GetMp(const Ref<BattleCreature>& firedCreature) const;
    int GetCoolTimeMs(const Ref<BattleCreature>& firedCreature) const;
    int GetMaxRangeMm(const Ref<BattleCreature>& firedCreature) const;
    /// The row's own without a creature.
    int GetTargetCount(const Ref<BattleCreature>& firedCreature) const;
    ::SkillTargetType GetSkillTargetType(const Ref<BattleCreature>& firedCreature) const;
    int GetRequireMpBySkillLevel(const Ref<BattleCreature>& firedCreature) const;
    /// Without the modifiers.
    int GetOriginalMpBySkillLevel(const Ref<BattleCreature>& firedCreature) const;
    bool HasTriggerFlag(::SkillTriggerFlag flag, const Ref<BattleCreature>& firedCreature) const;
    bool HasTriggerValue(int valueIndex) const override;
    std::string GetTriggerValue(const Ref<BattleCreature>& firedCreature, int valueIndex) const override;

    /// The situation allows its use.
    bool CanActiveTrigger(const Ref<BattleCreature>& firedCreature, bool isAutoUse) const;
    static bool CompareConditionValue(int64_t currentValue, int64_t targetValue,
                                      const std::string& compareTypeString);

    static bool IsValidOperationNo(int operationNo) {
        return operationNo >= 1 && operationNo <= MaxOperationCount;
    }
    /// From 1 to 5; none for others.
    Shared<OperationData> GetOperationDataNo(int operationNo) const;
    const std::array<Shared<OperationData>, MaxOperationCount>& GetOperationDataAll() const;
    int GetOperationCount() const;

    /// "500" or "500[1:3]".
    static Shared<SkillTickTime> CreateTickTimeData(int tickIndex, const std::string& text);

private:
    int MpAtLevel(const Ref<BattleCreature>& firedCreature, int mp) const;
    bool MeetsActiveCondition(BattleCreature& creature, const std::string& value,
                              const std::string& comparer) const;

    mutable std::array<Shared<OperationData>, MaxOperationCount> _operationData;
};
