/*
 * Describes the boss warning table and indexes its rows by SkillIndex, which is both the table's
 * key and a reference into SkillTable, so a warning is found by its skill.
 */
#include "battle/BossWarningDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

static const Table<BossWarningData> table("BossWarningTable");

void BossWarningData::describe(Shape& shape) {
    shape.FIELDS(SkillIndex, Type, LocalizationKey, DurationTime);
    shape.key(SkillIndex);
    shape.refers(SkillIndex, "SkillTable");
}

Dictionary<int, Shared<BossWarningData>> BossWarningDataContainer::AddData() {
    return firstByKey(GameRoot::instance->GetTableData<BossWarningData>("BossWarningTable"),
                      &BossWarningData::SkillIndex);
}
