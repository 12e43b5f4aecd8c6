/*
 * Describes the rows of MoonBlessPointTable and gives them out in a dictionary by Index; the
 * dictionary of the blessings themselves goes to NOT_BUILT.
 */
#include "growth/character/MoonBlessDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "platform/NotBuilt.h"

// AddData2 asks for its rows under this same name, so the two have to change together.
static const Table<MoonBlessPointData> pointTable("MoonBlessPointTable");

void MoonBlessPointData::describe(Shape& shape) {
    shape.FIELDS(Index, BonusType, MinLevel, MaxLevel, MoonGrade, GetPoint);
    shape.key(Index);
}

Dictionary<int, Shared<MoonBlessData>> MoonBlessDataContainer::AddData() {
    NOT_BUILT("MoonBlessDataContainer::AddData");
    return New;
}
Dictionary<int, Shared<MoonBlessPointData>> MoonBlessDataContainer::AddData2() {
    return firstByKey(GameRoot::instance->GetTableData<MoonBlessPointData>("MoonBlessPointTable"),
                      &MoonBlessPointData::Index);
}
