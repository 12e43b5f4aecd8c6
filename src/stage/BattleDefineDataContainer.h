#pragma once
#include "core/base/Dictionary.h"

struct BattleDefineData;

/// The rules by which battles are won.
class BattleDefineDataContainer {
public:
    Dictionary<std::string, Shared<BattleDefineData>> AddData();
};
