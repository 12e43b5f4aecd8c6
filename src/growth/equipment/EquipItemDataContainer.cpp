/*
 * Defines WeaponDictionaryWithServerData, which takes the player's items and goes to NOT_BUILT.
 */
#include "growth/equipment/EquipItemDataContainer.h"

#include "platform/NotBuilt.h"

void EquipItemDataContainer::WeaponDictionaryWithServerData(const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("EquipItemDataContainer::WeaponDictionaryWithServerData");
}
