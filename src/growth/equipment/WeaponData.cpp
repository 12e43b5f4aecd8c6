/*
 * Describes the rows of WeaponTable and picks a weapon's special skill by grade.
 */
#include "growth/equipment/WeaponData.h"

#include "core/base/Record.h"
#include "platform/NotBuilt.h"

static const Table<WeaponData> table("WeaponTable");

void WeaponData::describe(Shape& shape) {
    shape.FIELDS(Index, EquipGrade, CollectionOptionIndex, EquipOptionIndex, MaxLevel, SpecialSkillIndex,
                 SpecialSkillIndex2, SpecialSkillIndex3);
    shape.key(Index);
    // The key of a weapon is at the same time the key of its item.
    shape.refers(Index, "ItemTable");
    shape.refers(CollectionOptionIndex, "WeaponOptionTable");
    shape.refers(EquipOptionIndex, "WeaponOptionTable");
}

int WeaponData::GetWeaponSkillIndex(int grade) const {
    // Grades other than 2 and 3 give the first skill, so grade 0, with nothing learned, does too.
    if (grade == 3) return SpecialSkillIndex3;
    return grade == 2 ? SpecialSkillIndex2 : SpecialSkillIndex;
}

bool WeaponData::CanLearnWeaponSkill() {
    NOT_BUILT("WeaponData::CanLearnWeaponSkill");
    return false;
}
