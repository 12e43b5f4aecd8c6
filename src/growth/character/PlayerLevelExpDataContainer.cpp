/*
 * Loads the experience table around the player's level and turns the text of a requirement into a
 * number when it is first asked for.
 */
#include "growth/character/PlayerLevelExpDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/NumberCalculator.h"

static const Table<PlayerLevelExpData> table("PlayerLevelExpTable");

void PlayerLevelExpData::describe(Shape& shape) {
    shape.FIELDS(Level, RequireExp);
    shape.key(Level);
}

const BigNumber& PlayerLevelExpData::GetRequireExp() const {
    // The parsed number is kept, so a change to RequireExp after the first call has no effect
    // here.
    if (!isInit) CacheIntRequireExp = NumberCalculator::StringNumberToInt(RequireExp);
    isInit = true;
    return CacheIntRequireExp;
}

Dictionary<int, Shared<PlayerLevelExpData>> PlayerLevelExpDataContainer::AddData(
    const Dictionary<std::string, std::string>& userData) {
    const std::string* record = userData.find("CharData");
    // The level is the second field of the record, split at semicolons; without a record the
    // player counts as level 1.
    const int level = record ? readInt(split(*record, ";").at(1)) : 1;
    Dictionary<int, Shared<PlayerLevelExpData>> kept = New;
    for (const auto& row : GameRoot::instance->GetTableData<PlayerLevelExpData>("PlayerLevelExpTable")) {
        // At level 50 this keeps levels 49 to 1050, both ends included.
        if (row->Level >= level - 1 && row->Level <= level + 1000) kept.obtain(row->Level, row);
    }
    return kept;
}
