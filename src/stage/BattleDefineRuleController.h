#pragma once
#include <string>

#include "core/base/Ref.h"
#include "stage/BattleType.h"

class KillCountController;

/// How well a battle went, as the rank icons show it.
NAMED_ENUM(GRankName, None, RankD, RankC, RankB, RankA, RankS, RankSS, RankSSS, RankU, RankUU, RankUUU)

/// The rules of dungeons with a time limit, a goal of kills or a rank: it shows them and ends the battle.
class BattleDefineRuleController {
public:
    Ref<KillCountController> KillController;

    void InitController(const Ref<KillCountController>& uiCounter) { KillController = uiCounter; }
    /// battleTime: ms. needKillCount: -1 without a goal.
    void SetDungeonUI(BattleType type, int battleTime, int needKillCount);
    void ResetController();
    /// The battle has ended by itself.
    void EndBattleFromOtherReason() { BattleTypeInDungeon = BattleType::None; }
    /// On every fixed step, and forced at every kill.
    void UpdateDungeonUI(bool forcedUpdate);
    bool BattleEnd() const;
    int64_t GetRemainTime() const;
    void UpdateRankSprite();
    void StartDefaultTime();

private:
    void ShowTime(int64_t remaining, bool isLast);
    bool HasReachedKills() const;
    void EndBattle();

    BattleType BattleTypeInDungeon = BattleType::None;
    int UpdateCount = 0;
    int EndBattleKillCount = -1;
    int OriginBattleTime = 0;
    std::string AlramKey = "GROWTH_REMAINTIME";
    float CenterMsgOpenTime = 0.5f;
    GRankName OldRank = GRankName::None;
};
