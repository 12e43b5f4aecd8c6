#pragma once
#include "core/base/Static.h"

/// The world boss and the event boss.
class WorldBossManager {
public:
    static inline Singleton<WorldBossManager> Instance;

    void StartInit();
    bool worldBossIsOpen = false;
    bool canGetGradeReward = false;
    bool EntrySeason = false;  // the player has fought it this season
};
