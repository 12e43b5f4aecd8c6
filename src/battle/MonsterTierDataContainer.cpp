/*
 * Maps the columns of MonsterTierTable onto MonsterTierData, with Index as the key, and hands the
 * loaded rows out as a dictionary by that Index.
 */
#include "battle/MonsterTierDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

static const Table<MonsterTierData> table("MonsterTierTable");

void MonsterTierData::describe(Shape& shape) {
    shape.FIELDS(Index, MaxHp, MaxMp, Attack, Defence, MoveSpeed, DividedHp);
    shape.key(Index);
}

Dictionary<int, Shared<MonsterTierData>> MonsterTierDataContainer::AddData() {
    return firstByKey(GameRoot::instance->GetTableData<MonsterTierData>("MonsterTierTable"),
                      &MonsterTierData::Index);
}
