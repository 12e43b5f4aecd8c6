#pragma once
#include "battle/StatData.h"
#include "core/base/Dictionary.h"

class Shape;

/// The base stats of one kind of creature; each column feeds the stat of its name.
struct CreatureStatData {
    int CreatureIndex = 0;
    StatData Stats;
    void describe(Shape& shape);

    int64_t GetStat(StatType type) const { return Stats.GetStat(type); }
};

class CreatureStatDataContainer {
public:
    Dictionary<int, Shared<CreatureStatData>> D_CreatureStatData = New;

    Dictionary<int, Shared<CreatureStatData>> AddData();
    /// A copy for one creature; all stats, or only some.
    Shared<StatData> GetStatData(int creatureIndex, const List<StatType>& filteredTypes = nullptr) const;
};
