/*
 * Gives out the rows of WeaponTable in a dictionary by Index; AddWeapon goes to NOT_BUILT, with
 * false as its return value.
 */
#include "growth/equipment/WeaponDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "growth/equipment/WeaponData.h"
#include "platform/NotBuilt.h"

Dictionary<int, Shared<WeaponData>> WeaponDataContainer::AddData() {
    return firstByKey(GameRoot::instance->GetTableData<WeaponData>("WeaponTable"), &WeaponData::Index);
}
bool WeaponDataContainer::AddWeapon(int, int) {
    NOT_BUILT("WeaponDataContainer::AddWeapon");
    return false;
}
