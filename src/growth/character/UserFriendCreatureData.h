#pragma once
#include "core/base/List.h"

class Shape;
struct DBFriendCreaureData;

/// A companion that the player owns.
struct UserFriendCreatureData {
    int Index = 0;
    int Awake = 0;
    int EquipWeapon = 0;  // 0: none
    int EquipCostume = 0;
    int EquipWeaponCostume = 0;  // -1: none
    List<Shared<DBFriendCreaureData>> Skills;
    List<Shared<DBFriendCreaureData>> Stats;
    void describe(Shape& shape);
};
