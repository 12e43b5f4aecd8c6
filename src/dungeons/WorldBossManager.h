#pragma once
#include "core/base/BigNumber.h"
#include "core/base/Static.h"

/// One world boss.
struct WorldBossData {
    float ScorePerDamageRatio = 0;
};

/// The world boss and the event boss.
class WorldBossManager {
public:
    static inline Singleton<WorldBossManager> Instance;

    void StartInit();
    bool worldBossIsOpen = false;
    bool canGetGradeReward = false;
    bool InWorldBoss = false;  // it is being fought
    Shared<::WorldBossData> WorldBossData;
    BigNumber TotalScore;
    bool EntrySeason = false;  // the player has fought it this season
};
