#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"

/// One wave of a raid.
struct RaidData {
    int Index = 0;
    int ChapterIndex = 0;
    int DungeonIndex = 0;
    int NextWaveRaidIndex = 0;  // 0: it is the last one
};

/// The raid as it is played.
class RaidManager {
public:
    static inline Singleton<RaidManager> Instance;
    Shared<::RaidData> RaidData;
    int CurrentWave = 0;
    bool RepeatBattle = false;
    bool IsBoostMode = false;
    int BoostCount = 0;

    /// The present one when none follows.
    Shared<::RaidData> GetNextRaidData();
    void GoNextWave();
    List<int> MakeOptionLog();
};
