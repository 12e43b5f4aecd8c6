#pragma once
#include "core/Vector3.h"

class BattleCreature;

/// Where a creature stands and looks, and how it moves.
class TransformController {
public:
    explicit TransformController(BattleCreature& owner) : Owner(owner) {}

    BattleCreature& Owner;
    Utility::Vector3 Position;
    Utility::Vector3 Direction;
    float DistanceToFiredCreature = 0;  // as last sorted by it
    bool chaseStart = false;

    void UpdateTransform(int deltaTimeMs);
    void StopMove();
    void StopPatrolCompleteProcess();
    /// On the ground.
    static float DistanceSqrWithoutZ(Utility::Vector3 a, Utility::Vector3 b) {
        const int64_t x = a.x - b.x, y = a.y - b.y;
        return static_cast<float>(x * x + y * y);
    }
};
