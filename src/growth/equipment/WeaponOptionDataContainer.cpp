#include "growth/equipment/WeaponOptionDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<WeaponOptionData>> WeaponOptionDataContainer::AddData() {
    NOT_BUILT("WeaponOptionDataContainer::AddData");
    return New;
}
Dictionary<int, Shared<WeaponLevelFactorData>> WeaponOptionDataContainer::AddData2() {
    NOT_BUILT("WeaponOptionDataContainer::AddData2");
    return New;
}
