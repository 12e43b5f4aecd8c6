#pragma once
#include "core/base/Dictionary.h"

/// One kind of monster of a camp.
struct CampCreatureInfoData {
    int Index = 0;
    int CreatureIndex = 0;
    int CreatureTier = 0;
    int CreatureForcedSight = 0;
    bool IsElite = false;
    bool IsBoss = false;
    float CreatureScale = 0;  // in thousandths
    bool CanSendServerSummonnee = false;
};
struct DungeonCampData;

/// The camps and their monsters.
class DungeonCampDataContainer {
public:
    Dictionary<int, Shared<DungeonCampData>> AddData();
    Dictionary<int, Shared<CampCreatureInfoData>> AddCreatureData();
};
