#pragma once
#include "ui/BaseWindow.h"

struct RewardResult;

/// What the jewel mine has paid.
class JewelMineResultWindow : public BaseWindow {
public:
    JewelMineResultWindow() : BaseWindow(windowType::JewelMineResultWindow) {}

    void SetUpAndGiveRewards(const List<Shared<RewardResult>>& rewards);
};
