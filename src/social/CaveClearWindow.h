#pragma once
#include "ui/BaseWindow.h"

struct RewardResult;

/// A floor of the guild cave is cleared.
class CaveClearWindow : public BaseWindow {
public:
    CaveClearWindow() : BaseWindow(windowType::CaveClearWindow) {}

    void SetUpAndGiveRewards(const List<Shared<RewardResult>>& rewards,
                             const List<Shared<RewardResult>>& firstClearRewards);
};
