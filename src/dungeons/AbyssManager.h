#pragma once
#include "core/base/Static.h"

/// The abyss.
class AbyssManager {
public:
    static inline Static<bool> AbyssRewardAlreayGet = false;
};
