#pragma once
#include "core/base/List.h"

enum class StatType : int32_t;

/// Changes stats while its operation lives. Whenever what it answers changes, it calls
/// StatController::MakeDirtyModifier.
class IStatModifier {
public:
    virtual ~IStatModifier() = default;
    virtual List<StatType> GetStatTypes() = 0;
    /// Added to each of them.
    virtual int GetAddedStat() = 0;
    /// In thousandths, on each of them.
    virtual int GetMultedStat() = 0;
    virtual int64_t GetOperationUid() = 0;
};

class IStatObserver {
public:
    virtual ~IStatObserver() = default;
    virtual void OnStatChanged(StatType statType) = 0;
};
