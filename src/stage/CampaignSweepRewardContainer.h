#pragma once

/// What a swept stage pays.
class CampaignSweepRewardContainer {
public:
    void InitManager();
};
