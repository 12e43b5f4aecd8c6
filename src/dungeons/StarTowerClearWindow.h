#pragma once
#include "ui/BaseWindow.h"

struct RewardResult;

/// A floor of the star tower is cleared.
class StarTowerClearWindow : public BaseWindow {
public:
    StarTowerClearWindow() : BaseWindow(windowType::StarTowerClearWindow) {}

    void SetUpAndGiveRewards(float clearTime, const List<Shared<RewardResult>>& rewards,
                             const List<Shared<RewardResult>>& firstClearRewards);
};
