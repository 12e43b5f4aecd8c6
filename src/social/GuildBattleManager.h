#pragma once
#include "core/base/BigNumber.h"
#include "core/base/Shared.h"
#include "core/base/Static.h"
#include "platform/Component.h"

struct GuildCaveData;

/// What counts against the boss of a guild battle.
enum class EGuildBossType : int32_t { Damage, KillCount };

/// One kind of guild battle.
struct GuildBattleData {
    EGuildBossType BossType = EGuildBossType::Damage;
    int64_t DefaultDivideValue = 0;  // of the damage, before it counts
    float ScorePerDamageRatio = 0;
};

/// The battles of guilds.
class GuildBattleManager : public Component {
public:
    static inline Static<Ref<GuildBattleManager>> Instance;
    bool InRankBattle = false;
    Shared<GuildBattleData> RankBattleData;

    BigNumber TotalScore;
    int KillCount = 0;

    /// With what the guild and the week add.
    BigNumber GetTotalScoreByDamage(const BigNumber& damage);
    void AddKillCount();
    // The guild cave. Its floors follow each other.
    Shared<GuildCaveData> GetNextCaveData();
    void GoNextWave();
    void ExitCave();
    void CheckRetryTime();
};
