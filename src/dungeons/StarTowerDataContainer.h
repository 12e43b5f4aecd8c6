#pragma once
#include "core/base/Dictionary.h"

struct StarTowerData;
struct StarTowerRankRewardData;

/// The star tower.
class StarTowerDataContainer {
public:
    int InStarTowerIndex = -1;  // the floor that is played; -1: none
    bool CheckInStarTowerDungeon() const { return InStarTowerIndex != -1; }

    void InitContainer();
    Dictionary<int, Shared<StarTowerData>> GetStarTowerDic();
    Dictionary<int, Shared<StarTowerRankRewardData>> GetStarTowerRankRewardDic();
    void UpdateTopFloor();
};
