/*
 * Loads the moon trials into a dictionary keyed by MoonGrade, so that a trial is found by the
 * grade it starts from.
 */
#include "stage/MoonTrialDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

static const Table<MoonTrialData> table("MoonTrialTable");

void MoonTrialData::describe(Shape& shape) {
    shape.FIELDS(MoonGrade, ChapterIndex, DungeonIndex, NextMoonGrade, RewardType, RewardValue);
    shape.key(MoonGrade);
}

Dictionary<std::string, Shared<MoonTrialData>> MoonTrialDataContainer::AddData() {
    // The key is text, so a lookup needs the grade spelled as in the table.
    return firstByKey(GameRoot::instance->GetTableData<MoonTrialData>("MoonTrialTable"),
                      &MoonTrialData::MoonGrade);
}
