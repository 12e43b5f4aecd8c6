#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Enum.h"

struct OperationInfo;
class Shape;
enum class StatType : int32_t;

NAMED_ENUM(ExpressionTargetType, None, Myself, Target)
NAMED_ENUM(ExpressionType, None, Stat, State)

/// A value that follows a stat of a creature, or its stacks of a state.
struct SkillExpressionData {
    std::string IndexType;
    std::string TargetCreature;
    std::string MultiedType;
    std::string TypeValue;
    int BaseValue = 0;
    int MultiedValue = 0;
    int LimitTypeAmount = 0;
    int OverLimitValue = 0;
    int OverLimitTypeAmount = 0;

    ExpressionTargetType eExpressionTargetType{};
    ExpressionType eExpressionType{};
    StatType eMultiedStatType{};

    void describe(Shape& shape);
    /// intValue counts only above the limit.
    int64_t GetValueExpression(const OperationInfo& operationInfo, int64_t intValue) const;
};

/// The values that operations write as "$Name(100)".
class SkillExpressionDataContainer {
public:
    void InitManager();
    /// One that is always 0 when there is none of that name.
    Shared<SkillExpressionData> GetData(const std::string& key);

private:
    Dictionary<std::string, Shared<SkillExpressionData>> _data = New;
};
