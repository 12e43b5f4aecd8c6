/*
 * Declares the two int-keyed lab tables together with the calls that end, leave or repeat a run.
 */
#pragma once
#include <functional>

#include "core/base/Dictionary.h"

struct RewardResult;
struct LabDungeonData;
struct LabDungeonRankRewardData;

/// The lab.
class LabDungeonDataContainer {
public:
    void InitContainer();
    Dictionary<int, Shared<LabDungeonData>> GetLabDic();
    Dictionary<int, Shared<LabDungeonRankRewardData>> GetLabRankRewardDic();
    void UpdateTopFloor();
    // After its bool, the callback takes the same types as
    // LabDungeonClearWindow::SetUpAndGiveRewards, in the same order.
    void EndLabDungeon(
        int chapter, int dungeon, bool isClear,
        std::function<void(bool, float, const List<Shared<RewardResult>>&, const List<Shared<RewardResult>>&)>
            callback);
    void ExitLabDungeon();
    void RetryLab();
};
