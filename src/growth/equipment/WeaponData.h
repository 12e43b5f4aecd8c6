#pragma once
#include <string>

#include "core/base/List.h"

class Shape;

/// A weapon of the table, and what the player has of it.
struct WeaponData {
    int Index = 0;  // of its item
    int EquipGrade = 0;
    // Rows of the weapon options: while it is owned, and while it is equipped.
    List<int> CollectionOptionIndex;
    List<int> EquipOptionIndex;
    List<int> MaxLevel;  // by the grades of its skill that are learned
    // Its special skill, by the grade that is learned.
    int SpecialSkillIndex = 0;
    int SpecialSkillIndex2 = 0;
    int SpecialSkillIndex3 = 0;
    void describe(Shape& shape);

    int WeaponCount = 0;
    bool HasItem = false;
    bool Equiped = false;
    bool CollectionOptionApplied = false;
    int LearnedWeaponSkillGrade = 0;
    bool CanLearnWeaponSkill();
    int GetWeaponSkillIndex(int grade) const;
    int GetCurrentLearnWeaponSkillIndex() const { return GetWeaponSkillIndex(LearnedWeaponSkillGrade); }
};
