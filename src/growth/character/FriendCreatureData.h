#pragma once
#include <string>

#include "core/base/List.h"

class Shape;

/// A companion, and what the player has of it.
struct FriendCreatureData {
    int Index = 0;
    std::string FriendType;  // costumes name their wearer by it
    std::string CodeName;    // of its creature
    List<int> CostumeIndex;  // by awake grade
    int CreatureIndex = 0;
    void describe(Shape& shape);

    int EquipCostume = 0;
    int EquipWeaponCostume = -1;  // none
    int AwakeGrade = 0;
};
