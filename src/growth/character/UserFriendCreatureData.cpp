/*
 * Names the fields of an owned companion's record, its skill and stat lists included.
 */
#include "growth/character/UserFriendCreatureData.h"

#include "core/base/Record.h"
#include "player/LoginRecords.h"

void UserFriendCreatureData::describe(Shape& shape) {
    shape.FIELDS(Index, Awake, EquipWeapon, EquipCostume, EquipWeaponCostume, Skills, Stats);
}
