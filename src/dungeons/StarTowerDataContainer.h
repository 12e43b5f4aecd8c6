#pragma once
#include "core/base/Dictionary.h"

struct StarTowerData;
struct StarTowerRankRewardData;

/// The star tower.
class StarTowerDataContainer {
public:
    void InitContainer();
    Dictionary<int, Shared<StarTowerData>> GetStarTowerDic();
    Dictionary<int, Shared<StarTowerRankRewardData>> GetStarTowerRankRewardDic();
    void UpdateTopFloor();
};
