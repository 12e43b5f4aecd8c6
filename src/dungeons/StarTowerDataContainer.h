/*
 * Declares the star tower's tables and run calls, and keeps in InStarTowerIndex which floor is
 * being played.
 */
#pragma once
#include <functional>

#include "core/base/Dictionary.h"

struct RewardResult;
struct StarTowerData;
struct StarTowerRankRewardData;

/// The star tower.
class StarTowerDataContainer {
public:
    int InStarTowerIndex = -1;  // the floor that is played; -1: none
    // Just -1 counts as outside: floor 0 gives true, so the index must not be tested as a bool.
    bool CheckInStarTowerDungeon() const { return InStarTowerIndex != -1; }

    void InitContainer();
    Dictionary<int, Shared<StarTowerData>> GetStarTowerDic();
    Dictionary<int, Shared<StarTowerRankRewardData>> GetStarTowerRankRewardDic();
    void UpdateTopFloor();
    void EndStarTower(
        int chapter, int dungeon, bool isClear,
        std::function<void(bool, float, const List<Shared<RewardResult>>&, const List<Shared<RewardResult>>&)>
            callback);
    void ExitStarTower();
    void RetryStartTower();
};
