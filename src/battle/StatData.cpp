/*
 * Adds, subtracts and compares sets of stats held as one number per type. The adding and
 * subtracting forms all end in the AddStat for a single type, which also clears the cached battle
 * score. Paired lists are walked only as far as the shorter one reaches.
 */
#include "battle/StatData.h"

#include "core/DebugLog.h"
#include "growth/character/CalculateBattleScoreDataContainer.h"

namespace {
int commonCount(const List<StatType>& types, const List<int64_t>& values) {
    if (types.count() != values.count()) DebugLog::LogError("스탯 개수와 밸류 개수가 다르다");
    return std::min(types.count(), values.count());
}
}  // namespace

const List<StatType>& StatData::StatTypes() {
    static const List<StatType> all = [] {
        List<StatType> types = New;
        for (int i = 0; i < StatTypeCount; ++i) types.add(static_cast<StatType>(i));
        return types;
    }();
    return all;
}
const StatData& StatData::NullStat() {
    static const StatData none;
    return none;
}

void StatData::AddStat(StatType type, int64_t value) {
    // A change of 0 leaves the cached score standing.
    if (value == 0) return;
    _stats[place(type)] += value;
    CalculateBattleScoreDataContainer::cachedBattleScore->clear();
}
void StatData::AddStat(const StatData& other, const List<StatType>& filteredTypes) {
    for (const StatType type : filteredTypes ? filteredTypes : StatTypes())
        AddStat(type, other.GetStat(type));
}
void StatData::AddStat(const List<StatType>& types, const List<int64_t>& values) {
    for (int i = 0, count = commonCount(types, values); i < count; ++i) AddStat(types[i], values[i]);
}
void StatData::SubStat(const List<StatType>& types, const List<int64_t>& values) {
    for (int i = 0, count = commonCount(types, values); i < count; ++i) AddStat(types[i], -values[i]);
}
void StatData::ModifyStat(StatType type, const std::function<int64_t(int64_t)>& modifier) {
    if (modifier) SetStat(type, modifier(GetStat(type)));
}

int64_t StatData::GetMaxStat(const List<StatType>& types) const {
    // Starting from 0 means that stats of -5 and -2 give 0, as does a null list.
    int64_t most = 0;
    if (!types) return most;
    for (const StatType type : types) most = std::max(most, GetStat(type));
    return most;
}
bool StatData::IsEqual(const StatData& a, const StatData& b, StatType& differentStatType) {
    const auto [inA, inB] = std::mismatch(a._stats.begin(), a._stats.end(), b._stats.begin());
    // Places in the array equal the enum numbers, so a first mismatch at place 3 gives Attack. A
    // difference at place 0 also gives None, so only the returned bool tells whether the two are
    // equal.
    differentStatType =
        inA == a._stats.end() ? StatType::None : static_cast<StatType>(inA - a._stats.begin());
    return inA == a._stats.end();
}
