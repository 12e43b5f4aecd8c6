#pragma once
#include "core/base/Static.h"

/// Advertisements that pay a reward.
class AdsHelper {
public:
    static inline Singleton<AdsHelper> instance;

    void StartAd();
};
