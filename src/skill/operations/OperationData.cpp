/*
 * Reads the numbers of an operation's data for a skill level. GetOperationValueInt adds the
 * level's bonus to a plain number, or to the argument of a named skill expression that then works
 * out the result.
 */
#include "skill/operations/OperationData.h"

#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/LevelFactors.h"
#include "core/base/Numbers.h"
#include "skill/SkillData.h"
#include "skill/SkillExpressionDataContainer.h"
#include "skill/operations/OperationInfo.h"

// Numbers start at 1, so operation 1 is Operations[0]. An invalid number gives default columns but
// is still kept in OperationNo.
OperationData::OperationData(const SkillData& skillData, int operationNo)
    : OperationColumns(SkillData::IsValidOperationNo(operationNo) ? skillData.Operations[operationNo - 1]
                                                                  : OperationColumns()),
      SkillIndex(skillData.Index),
      OperationNo(operationNo) {}

int64_t OperationData::GetOperationValueInt(const OperationInfo& operationInfo, int valueIndex,
                                            int64_t defaultValue) const {
    const int64_t bonus = GetOperationLevelValue(valueIndex, operationInfo.SkillLevel());
    const std::string text = GetOperationValueString(valueIndex, operationInfo.Values);
    if (!text.starts_with(expressionFlag)) return parseLong(text).value_or(defaultValue) + bonus;

    // The form is flag, name, number in brackets. In "FName(50)", with F for the flag, the bracket
    // is at 5, the name is "Name" and the number 50; the last character is dropped unread.
    const size_t open = text.find('(');
    const auto number =
        open == std::string::npos ? std::nullopt : parseLong(text.substr(open + 1, text.size() - open - 2));
    if (!number) {
        DebugLog::LogError("Expression Data Invalid - " + text);
        return 0;
    }
    return GameRoot::instance->SkillExpressionManager->GetData(text.substr(1, open - 1))
        ->GetValueExpression(operationInfo, *number + bonus);
}

int OperationData::GetOperationLevelValue(int valueIndex, int skillLevel) const {
    // Factors come in pairs: value 1 uses entries 2 and 3, so it needs at least 4.
    if (ValueFactors.count() < 2 * valueIndex + 2) return 0;
    const int factor =
        GetLevelFactor(skillLevel, ValueFactors[2 * valueIndex], GameRoot::instance->SkillLevelDataContainer);
    const int multiplier = ValueFactors[2 * valueIndex + 1];
    // A factor of 1500 with a multiplier of 20 adds 0.5 * 20 = 10; a factor of 1000 adds nothing.
    return toInt(roundEven((factor - 1000) / 1000.0f * multiplier));
}
int OperationData::GetLevelFactor(int level, int factor,
                                  const Dictionary<int, Shared<SkillLevelData>>& skillLevelDictionary) {
    const auto row = skillLevelDictionary.get(level);
    return row ? row->GetFactor(factor) : 1000;  // a level without a row grows nothing
}
