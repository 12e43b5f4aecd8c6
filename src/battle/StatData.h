#pragma once
#include <array>
#include <functional>

#include "battle/StatType.h"
#include "core/base/List.h"

/// Stats by their types: of a creature, or of what adds to one. A stat that was never set is 0.
class StatData {
public:
    static const List<StatType>& StatTypes();
    static const StatData& NullStat();

    int64_t GetStat(StatType type) const { return _stats[place(type)]; }
    void SetStat(StatType type, int64_t value) { _stats[place(type)] = value; }
    /// Where a table's row is read to.
    int64_t& column(StatType type) { return _stats[place(type)]; }
    /// Whatever is added may change the battle score.
    void AddStat(StatType type, int64_t value);
    /// All types, or only some.
    void AddStat(const StatData& other, const List<StatType>& filteredTypes = nullptr);
    // Pair by pair; what the longer list has over is left out.
    void AddStat(const List<StatType>& types, const List<int64_t>& values);
    void SubStat(const List<StatType>& types, const List<int64_t>& values);
    void ModifyStat(StatType type, const std::function<int64_t(int64_t)>& modifier);
    /// At least 0.
    int64_t GetMaxStat(const List<StatType>& types) const;

    friend bool operator==(const StatData&, const StatData&) = default;
    static bool IsEqual(const StatData& a, const StatData& b) { return a == b; }
    /// The lowest type that differs, or None.
    static bool IsEqual(const StatData& a, const StatData& b, StatType& differentStatType);

private:
    static size_t place(StatType type) {
        const auto index = static_cast<size_t>(type);
        if (index >= StatTypeCount) failIndex(static_cast<int64_t>(type), StatTypeCount);
        return index;
    }

    std::array<int64_t, StatTypeCount> _stats{};
};
