#pragma once
#include <string>

#include "core/base/Static.h"

/// The growth and gold dungeons as they are played.
class GrowthDungeonManager {
public:
    // The best that the gold dungeon has paid so far.
    static inline Static<std::string> topGold;
    static inline Static<std::string> topExp;
};
