/*
 * Gives out the rows of WeaponLevelFactorTable in a dictionary whose key is the Level, not an
 * Index; AddData for the options goes to NOT_BUILT, followed by New.
 */
#include "growth/equipment/WeaponOptionDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/LevelFactors.h"
#include "core/TableRows.h"
#include "platform/NotBuilt.h"

Dictionary<int, Shared<WeaponOptionData>> WeaponOptionDataContainer::AddData() {
    NOT_BUILT("WeaponOptionDataContainer::AddData");
    return New;
}
Dictionary<int, Shared<WeaponLevelFactorData>> WeaponOptionDataContainer::AddData2() {
    return firstByKey(GameRoot::instance->GetTableData<WeaponLevelFactorData>("WeaponLevelFactorTable"),
                      &WeaponLevelFactorData::Level);
}
