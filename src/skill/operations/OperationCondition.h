#pragma once
#include <string>

#include "core/base/Enum.h"
#include "core/base/Shared.h"

namespace OperationCondition {
NAMED_ENUM(CheckType, None, Equal, More, MoreOrEqual, Less, LessOrEqual, NotEqual, In)

/// A comparison, such as "Level>=10".
struct Condition {
    std::string ConditionString;
    std::string AttributeName;
    ::OperationCondition::CheckType CheckType{};
    std::string CompareValue;

    /// How testValue compares with checkValue.
    template <class T>
    static bool CheckCompareResult(::OperationCondition::CheckType checkType, const T& checkValue,
                                   const T& testValue) {
        using enum ::OperationCondition::CheckType;
        switch (checkType) {
            case Equal:
                return testValue == checkValue;
            case More:
                return testValue > checkValue;
            case MoreOrEqual:
                return testValue >= checkValue;
            case Less:
                return testValue < checkValue;
            case LessOrEqual:
                return testValue <= checkValue;
            case NotEqual:
                return testValue != checkValue;
            default:
                return false;
        }
    }
    /// Each text is read once. None for an empty one, "none", and one without a comparison.
    static Shared<Condition> GetCondition(const std::string& conditionString);
    static Shared<Condition> CreateFromString(const std::string& conditionString);
    std::string ToString() const;
};
}  // namespace OperationCondition
