#pragma once
#include <string>

#include "core/base/Static.h"

/// The growth and gold dungeons as they are played.
class GrowthDungeonManager {
public:
    static inline Singleton<GrowthDungeonManager> Instance;
    bool InGrowthDungeon = false;  // until the end of its battle

    // The best that the gold dungeon has paid so far.
    static inline Static<std::string> topGold;
    static inline Static<std::string> topExp;
};
