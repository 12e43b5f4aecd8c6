#pragma once
#include "core/base/Static.h"

/// The abyss.
class AbyssManager {
public:
    static inline Singleton<AbyssManager> Instance;
    static inline Static<bool> AbyssRewardAlreayGet = false;
    bool InAbyss = false;  // until the end of its battle
};
