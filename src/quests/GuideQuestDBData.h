#pragma once
#include <string>

#include "core/base/List.h"

class Shape;

/// How far the player has come in one category of the guide quests.
struct GuideQuestDBData {
    int Category = 0;
    List<int> ClearList;
    List<int> FreeRewardList;
    List<int> PayRewardList;
    std::string OnDataList;  // "12|3;13|0": running quests and their counts
    bool GetMasterReward = false;
    void describe(Shape& shape);
};
