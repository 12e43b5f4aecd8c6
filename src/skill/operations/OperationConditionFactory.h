#pragma once
#include <string>

#include "core/base/List.h"
#include "core/base/Ref.h"

class BattleCreature;
struct FiredOperationInfo;
enum class OperationConditionType : int32_t;

/// Answers whether the condition of an operation is met.
class OperationConditionFactory {
public:
    /// A type without a condition is always met, also in reverse.
    bool MeetCondition(OperationConditionType conditionType,
                       const Shared<FiredOperationInfo>& firedOperationInfo,
                       const Ref<BattleCreature>& appliedCreature, const List<std::string>& values,
                       bool reverseCheck) const;
};
