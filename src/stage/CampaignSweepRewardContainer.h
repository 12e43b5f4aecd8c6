#pragma once
#include "core/base/Static.h"

/// What a swept stage pays.
class CampaignSweepRewardContainer {
public:
    static inline Static<int> CampaignSweepItemIndex = 0;

    void InitManager();
};
