/*
 * Defines the static methods for weapon and accessory stats; both go to NOT_BUILT.
 */
#include "growth/equipment/PlayerEquipStat.h"

#include "platform/NotBuilt.h"

void PlayerEquipStat::AddWeaponEquipStat(int, bool) {
    NOT_BUILT("PlayerEquipStat::AddWeaponEquipStat");
}
void PlayerEquipStat::AddAccessoryEquipStat(int, bool) {
    NOT_BUILT("PlayerEquipStat::AddAccessoryEquipStat");
}
