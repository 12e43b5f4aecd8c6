#pragma once
#include "battle/IStatModifier.h"
#include "skill/operations/BaseOperationRuntime.h"

/// Changes one stat of its holder, once for each stack.
class SetStatBase : public BaseOperationRuntime, public IStatModifier {
public:
    explicit SetStatBase(StatType statType) : _statTypes{statType} {}

    List<StatType> GetStatTypes() override { return _statTypes; }
    int GetAddedStat() override { return 0; }
    int GetMultedStat() override { return 0; }
    int64_t GetOperationUid() override { return BaseOperationRuntime::GetOperationUid(); }

protected:
    void OnBegin() override;
    void OnEnd() override;

private:
    List<StatType> _statTypes;
};

class SetAddedStat : public SetStatBase {
public:
    using SetStatBase::SetStatBase;
};

/// In thousandths.
class SetMultedStat : public SetStatBase {
public:
    using SetStatBase::SetStatBase;
};
