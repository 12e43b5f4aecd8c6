#pragma once
#include <string>

/// What the hero's basic attack shoots.
struct BulletData {
    int Index = 0;
    // Its effects, where it has own ones: at the start, in flight, and where it hits.
    std::string EffectPathEmit;
    std::string EffectPathObject;
    std::string EffectPathHit;
};
