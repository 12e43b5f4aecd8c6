/*
 * Loads the stat attribute table and answers questions about single stats from it. AddData
 * supplies the rows by stat name and fills in their enum; the static queries look the rows up
 * through GameRoot's container, so they need it loaded first.
 */
#include "battle/StatAttributeDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

static const Table<StatAttributeData> table("StatAttributeTable");

void StatAttributeData::describe(Shape& shape) {
    shape.FIELDS(StatType, IsPercent, IsAllowNegative, IsMainStat, ShowStatInfo, IsFriendMainStat,
                 FriendShowStatInfo, IsFriendRatioStat, DeleteBaseStatValue);
    shape.key(StatType);
}

namespace {
const StatAttributeData& attributesOf(StatType type) {
    static const StatAttributeData none;
    const auto row = GameRoot::instance->StatAttributeDataContainer.get(nameOf(type));
    // A stat without a row counts as neither percent nor inherited, may not go negative and
    // deletes 0.
    return row ? *row : none;
}
}  // namespace

Dictionary<std::string, Shared<StatAttributeData>> StatAttributeDataContainer::AddData() {
    const auto rows = firstByKey(GameRoot::instance->GetTableData<StatAttributeData>("StatAttributeTable"),
                                 &StatAttributeData::StatType);
    // The table names the stat as text; a name that the enum lacks becomes None but keeps its row.
    for (const auto& [name, row] : rows)
        row->StatTypeEnum = enumNamed<StatType>(name).value_or(StatType::None);
    return rows;
}

bool StatAttributeDataContainer::IsPercentStat(StatType type) {
    return attributesOf(type).IsPercent;
}
bool StatAttributeDataContainer::IsFriendRatioStat(StatType type) {
    return attributesOf(type).IsFriendRatioStat;
}
bool StatAttributeDataContainer::IsAllowNegative(StatType type) {
    return attributesOf(type).IsAllowNegative;
}
int64_t StatAttributeDataContainer::GetDeleteStatValue(StatType type) {
    return attributesOf(type).DeleteBaseStatValue;
}
List<StatType> StatAttributeDataContainer::GetFriendRatioStatList() {
    // Built anew on each call, from the enum that AddData set.
    List<StatType> types = New;
    for (const auto& [name, row] : GameRoot::instance->StatAttributeDataContainer) {
        if (row->IsFriendRatioStat) types.add(row->StatTypeEnum);
    }
    return types;
}
