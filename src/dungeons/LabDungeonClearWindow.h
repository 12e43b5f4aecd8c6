/*
 * Declares a window that gives BaseWindow its own windowType and takes a clear time with two
 * separate reward lists.
 */
#pragma once
#include "ui/BaseWindow.h"

struct RewardResult;

/// A floor of the lab is cleared.
class LabDungeonClearWindow : public BaseWindow {
public:
    LabDungeonClearWindow() : BaseWindow(windowType::LabDungeonClearWindow) {}

    void SetUpAndGiveRewards(float clearTime, const List<Shared<RewardResult>>& rewards,
                             const List<Shared<RewardResult>>& firstClearRewards);
};
