#include "growth/equipment/WeaponDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<WeaponData>> WeaponDataContainer::AddData() {
    NOT_BUILT("WeaponDataContainer::AddData");
    return New;
}
bool WeaponDataContainer::AddWeapon(int, int) {
    NOT_BUILT("WeaponDataContainer::AddWeapon");
    return false;
}
