#pragma once
#include "core/base/Dictionary.h"

struct CampCreatureInfoData;
struct DungeonCampData;

/// The camps and their monsters.
class DungeonCampDataContainer {
public:
    Dictionary<int, Shared<DungeonCampData>> AddData();
    Dictionary<int, Shared<CampCreatureInfoData>> AddCreatureData();
};
