#pragma once
#include <string>

#include "core/ArgParser.h"
#include "core/base/Dictionary.h"
#include "skill/OperationColumns.h"
#include "skill/operations/OperationType.h"

struct OperationInfo;
struct SkillData;
struct SkillLevelData;

/// One of the operations of a skill, as its row has it.
struct OperationData : OperationColumns {
    /// How a value begins that is an expression: "$StackPower(100)".
    static constexpr char expressionFlag = '$';

    int SkillIndex = 0;
    int OperationNo = 0;  // from 1

    OperationData() = default;
    /// It stays empty for a number that a row doesn't have.
    OperationData(const SkillData& skillData, int operationNo);

    bool HasFlag(OperationFlag flag) const { return Flags && Flags.contains(flag); }
    /// The condition is not asked when the skill fires.
    bool HasDelayedConditionCheckFlag() const {
        return HasFlag(OperationFlag::CheckConditionOnBegin) || HasFlag(OperationFlag::CheckConditionOnReady);
    }

    // ---- Values. Those that a live operation has of its own come first.
    /// With the skill's level and expressions.
    int64_t GetOperationValueInt(const OperationInfo& operationInfo, int valueIndex,
                                 int64_t defaultValue) const;
    /// What the skill's level adds.
    int GetOperationLevelValue(int valueIndex, int skillLevel) const;
    static int GetLevelFactor(int level, int factor,
                              const Dictionary<int, Shared<SkillLevelData>>& skillLevelDictionary);

    std::string GetOperationValueString(int index, const List<std::string>& overrideValues) const {
        return ArgParser::GetValueString(overrideValues ? overrideValues : Values, index);
    }
    bool GetOperationValueBool(int index, const List<std::string>& overrideValues, bool defaultValue) const {
        return ArgParser::GetValueBool(overrideValues ? overrideValues : Values, index, defaultValue);
    }
    template <class T>
    T GetOperationValueEnum(int index, const List<std::string>& overrideValues, T defaultValue) const {
        return ArgParser::GetValueEnum<T>(overrideValues ? overrideValues : Values, index, defaultValue);
    }
    /// Of a text like "Fire|Dot". What names no member is left out.
    template <class T>
    List<T> GetOperationValueEnums(int index, const List<std::string>& overrideValues) const {
        List<T> all = New;
        for (const std::string& name : split(GetOperationValueString(index, overrideValues), "|")) {
            if (const auto value = enumNamed<T>(name)) all.add(*value);
        }
        return all;
    }
    template <class T>
    T GetOperationValueFlag(int index, const List<std::string>& overrideValues) const {
        int32_t flags = 0;
        for (const T flag : GetOperationValueEnums<T>(index, overrideValues)) flags |= numberOf(flag);
        return static_cast<T>(flags);
    }
};
