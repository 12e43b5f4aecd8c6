/*
 * Declares the weapon container, which holds no data itself.
 */
#pragma once
#include "core/base/Dictionary.h"

struct WeaponData;

/// The weapons.
class WeaponDataContainer {
public:
    Dictionary<int, Shared<WeaponData>> AddData();
    bool AddWeapon(int index, int count);
};
