/*
 * Turns rows of the expression table into numbers that depend on a creature's stat or on its
 * stacks of a state. InitManager loads the rows by name and parses their text columns into the
 * enum fields, which GetValueExpression later reads. GetData hands out the row itself, so a lookup
 * before InitManager finds nothing. All ratios are in thousandths and use integer division, which
 * drops the fraction.
 */
#include "skill/SkillExpressionDataContainer.h"

#include "battle/BattleCreature.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "core/DebugLog.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "core/base/Record.h"
#include "skill/operations/OperationInfo.h"

static const Table<SkillExpressionData> table("SkillExpressionTable");

// The enum fields are left out here, since InitManager derives them from the text columns.
void SkillExpressionData::describe(Shape& shape) {
    shape.FIELDS(IndexType, TargetCreature, MultiedType, TypeValue, BaseValue, MultiedValue, LimitTypeAmount,
                 OverLimitValue, OverLimitTypeAmount);
    shape.key(IndexType);
}

int64_t SkillExpressionData::GetValueExpression(const OperationInfo& operationInfo, int64_t intValue) const {
    const Ref<BattleCreature> creature = eExpressionTargetType == ExpressionTargetType::Myself
                                             ? operationInfo.FiredCreature()
                                             : operationInfo.Creature;
    // An expression without a creature, or a row whose type was never parsed, is worth 0. GetData
    // relies on this for unknown names.
    if (!creature || eExpressionType == ExpressionType::None) return 0;
    const int64_t amount = eExpressionType == ExpressionType::Stat
                               ? creature->StatController->GetFinalStat(eMultiedStatType)
                               : creature->StateController->GetStateStackCount(TypeValue, nullptr);
    // Up to and including the limit, intValue is ignored: with BaseValue 100, MultiedValue 500 and
    // a limit of 10, an amount of 3 gives 100 + 1500 / 1000 = 101.
    if (amount <= LimitTypeAmount) return BaseValue + amount * MultiedValue / 1000;
    // The excess is capped too. With that same row, OverLimitValue 2000 and OverLimitTypeAmount 4,
    // an amount of 16 counts 4 over the limit; the sum is 100 + 5 + 8 = 113, and an intValue of
    // 200 gives 22600 / 1000 = 22.
    const int64_t overLimit = std::min<int64_t>(amount - LimitTypeAmount, OverLimitTypeAmount);
    const int atLimit = LimitTypeAmount * MultiedValue / 1000;
    return intValue * (BaseValue + atLimit + OverLimitValue * overLimit / 1000) / 1000;
}

void SkillExpressionDataContainer::InitManager() {
    _data = firstByKey(GameRoot::instance->GetTableData<SkillExpressionData>("SkillExpressionTable"),
                       &SkillExpressionData::IndexType);
    for (const auto& [name, row] : _data) {
        row->eExpressionTargetType = EnumParser::Parse<ExpressionTargetType>(row->TargetCreature);
        row->eExpressionType = EnumParser::Parse<ExpressionType>(row->MultiedType);
        // For a state, TypeValue is the state's name and goes to the StateController as text, so
        // it must not be parsed as a stat.
        if (row->eExpressionType == ExpressionType::Stat) {
            row->eMultiedStatType = EnumParser::Parse<StatType>(row->TypeValue);
        }
    }
}
Shared<SkillExpressionData> SkillExpressionDataContainer::GetData(const std::string& key) {
    if (const auto row = _data.get(key)) return row;
    DebugLog::Log("SkillExpressionData Null - " + key);
    // The fresh row has the type None and isn't stored, so each further miss logs again.
    return New;
}
