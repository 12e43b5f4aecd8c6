#pragma once
#include "core/base/Dictionary.h"

struct CreatureStatData;

/// The base stats of every creature.
class CreatureStatDataContainer {
public:
    Dictionary<int, Shared<CreatureStatData>> D_CreatureStatData;

    Dictionary<int, Shared<CreatureStatData>> AddData();
};
