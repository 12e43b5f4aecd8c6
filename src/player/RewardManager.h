#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Static.h"

struct ItemGroupData;
struct RewardData;

/// Draws rewards and grants them.
class RewardManager {
public:
    static inline Static<float> SwordMarkBonus = 1.0f;

    Dictionary<int, List<Shared<RewardData>>> SetupRewardDic();
    Dictionary<std::string, List<Shared<ItemGroupData>>> SetupItemGroupDic();
};
