#include "growth/equipment/WeaponData.h"

#include "core/base/Record.h"
#include "platform/NotBuilt.h"

static const Table<WeaponData> table("WeaponTable");

void WeaponData::describe(Shape& shape) {
    shape.FIELDS(Index, EquipGrade, CollectionOptionIndex, EquipOptionIndex, MaxLevel);
    shape.key(Index);
    shape.refers(Index, "ItemTable");
    shape.refers(CollectionOptionIndex, "WeaponOptionTable");
    shape.refers(EquipOptionIndex, "WeaponOptionTable");
}

bool WeaponData::CanLearnWeaponSkill() {
    NOT_BUILT("WeaponData::CanLearnWeaponSkill");
    return false;
}
