#pragma once
#include "core/base/Dictionary.h"

struct CreatureData;

/// The creature table.
class CreatureDataContainer {
public:
    Dictionary<int, Shared<CreatureData>> AddData();
    /// The hero's.
    static int GetPlayerCreatureIndex();
};
