#pragma once
#include "platform/Component.h"

/// How near the boss of a guild cave is.
class BossSpawnComponent : public Component {
public:
    void AddKillScore(bool isElite);
};
