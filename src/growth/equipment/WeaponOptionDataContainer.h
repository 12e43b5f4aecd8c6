#pragma once
#include "core/base/Dictionary.h"

struct WeaponLevelFactorData;
struct WeaponOptionData;

/// What weapons add, and how it grows.
class WeaponOptionDataContainer {
public:
    Dictionary<int, Shared<WeaponOptionData>> AddData();
    Dictionary<int, Shared<WeaponLevelFactorData>> AddData2();
};
