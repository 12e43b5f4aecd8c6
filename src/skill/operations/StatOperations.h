/*
 * Answers stat queries through IStatModifier with an amount held for one stack and multiplied by
 * the stack count. The base reports 0 as both added and multiplied value; the two subclasses
 * override one getter apiece with Amount(), so an operation counts in one way and not in both. A
 * recalculation of the operation's value goes through UpdateStat().
 */
#pragma once
#include "battle/IStatModifier.h"
#include "battle/StatType.h"
#include "skill/operations/BaseOperationRuntime.h"
#include "skill/operations/SkillModifier.h"

/// Changes one stat of its holder by value 0, once for each stack.
class SetStatBase : public BaseOperationRuntime, public IStatModifier, public ISkillModifyListener {
public:
    explicit SetStatBase(StatType statType) : _statTypes{statType} {}

    List<StatType> GetStatTypes() override { return _statTypes; }
    int GetAddedStat() override { return 0; }
    int GetMultedStat() override { return 0; }
    int64_t GetOperationUid() override { return BaseOperationRuntime::GetOperationUid(); }
    void OnModified(int skillIndex, int operationNo, OperationFieldType fieldType, int fieldIndex) override;

protected:
    void OnBegin() override;
    void OnEnd() override;
    void OnStackCountChanged() override;
    void RecalculateOperationValue() override { UpdateStat(); }

    // A stack count of 0 counts as one stack: with 50 held, counts of 0 and 1 give 50 and a count
    // of 3 gives 150.
    int Amount() const { return _statHolder * std::max(OperationInfo->StackCount, 1); }

private:
    void UpdateStat();

    List<StatType> _statTypes;
    int _statHolder = 0;  // of one stack; 0 while the watched condition isn't met
};

class SetAddedStat : public SetStatBase {
public:
    using SetStatBase::SetStatBase;
    int GetAddedStat() override { return Amount(); }
};
/// In thousandths.
class SetMultedStat : public SetStatBase {
public:
    using SetStatBase::SetStatBase;
    int GetMultedStat() override { return Amount(); }
};
