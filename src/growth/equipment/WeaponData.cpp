#include "growth/equipment/WeaponData.h"

#include "platform/NotBuilt.h"

bool WeaponData::CanLearnWeaponSkill() {
    NOT_BUILT("WeaponData::CanLearnWeaponSkill");
    return false;
}
