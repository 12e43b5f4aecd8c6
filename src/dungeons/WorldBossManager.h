#pragma once
#include "core/base/BigNumber.h"
#include "core/base/Enum.h"
#include "core/base/List.h"
#include "core/base/Static.h"

enum class GRankName : int32_t;
struct LeaderboardEntry;

/// One world boss.
struct WorldBossData {
    float ScorePerDamageRatio = 0;
};

/// One event boss.
struct EventBossData {
    bool IsKillCount = false;  // kills are the score, not damage
};

/// What asked for the state of the world boss.
NAMED_ENUM(WorldBossCheckReturn, None, OpenWorldBossWindow, EnterWorldBoss, EnterEventBoss, GetReward,
           RestartWorldBoss, RestartEventBoss)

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
    Shared<::EventBossData> EventBossData;
    std::string CurrentHighScoreEvent;
    int CurrentEventRanking = -1;

    void UpdateRankSprite();
    GRankName GetGrowthDungeonRankForBattleDefineUI();
    /// What the backend's ranking says of the player.
    void MyLeaderBoardResult(const List<Shared<LeaderboardEntry>>& entry, bool windowOpen);
};
