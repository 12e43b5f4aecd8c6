#pragma once
#include "core/base/Dictionary.h"

struct BossTacticData;

/// How bosses break and recover.
class BossTacticDataContainer {
public:
    Dictionary<int, Shared<BossTacticData>> AddData();
};
