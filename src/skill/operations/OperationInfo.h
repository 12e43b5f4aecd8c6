#pragma once
#include "core/base/Enum.h"
#include "core/base/List.h"
#include "core/base/Ref.h"
#include "skill/SkillAttributeType.h"

class BattleCreature;

enum class OperationFlag : int32_t {
    None = 0,
    CheckConditionOnBegin = 8,
    OverrideAllState = 10,
    IsSticky = 14
};

struct OperationData;

/// What an operation does while it runs.
class IOperationRuntime {
public:
    virtual ~IOperationRuntime() = default;
};

/// How an operation was fired.
struct FiredOperationInfo {
    Ref<BattleCreature> FiredCreature;
    Shared<::OperationData> OperationData;
    ::SkillAttributeType SkillAttributeType{};
    bool IsBaseAttack = false;
};

/// One live operation.
struct OperationInfo {
    int64_t OperationUid = 0;
    List<OperationFlag> Flags;
    Shared<FiredOperationInfo> FiredInfo;
    Ref<BattleCreature> Creature;  // whom it is on
    Shared<IOperationRuntime> Runtime;
    int DurationMs = 0;
    int ElapsedTimeMs = 0;

    Ref<BattleCreature> FiredCreature() const { return FiredInfo ? FiredInfo->FiredCreature : nullptr; }
    Shared<::OperationData> OperationData() const { return FiredInfo ? FiredInfo->OperationData : nullptr; }
    /// Of the skill that it belongs to.
    ::SkillAttributeType SkillAttributeType() const {
        return FiredInfo ? FiredInfo->SkillAttributeType : ::SkillAttributeType::None;
    }
    /// Within its last second.
    bool WillDurationEnd() const { return ElapsedTimeMs + 1000 >= DurationMs; }
    bool IsBaseAttack() const { return FiredInfo && FiredInfo->IsBaseAttack; }
    bool HasOperationFlag(OperationFlag flag) const { return Flags && Flags.contains(flag); }
};
