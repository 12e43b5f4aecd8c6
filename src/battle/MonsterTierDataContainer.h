#pragma once
#include "core/base/Dictionary.h"

struct MonsterTierData;

/// How much stronger a monster is at each tier.
class MonsterTierDataContainer {
public:
    Dictionary<int, Shared<MonsterTierData>> AddData();
};
