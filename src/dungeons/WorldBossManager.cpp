/*
 * Defines the calls of the world boss manager; none of them changes its fields.
 */
#include "dungeons/WorldBossManager.h"

#include "platform/NotBuilt.h"
#include "stage/BattleDefineRuleController.h"

void WorldBossManager::StartInit() {
    NOT_BUILT("WorldBossManager::StartInit");
}
void WorldBossManager::UpdateRankSprite() {
    NOT_BUILT("WorldBossManager::UpdateRankSprite");
}
GRankName WorldBossManager::GetGrowthDungeonRankForBattleDefineUI() {
    NOT_BUILT("WorldBossManager::GetGrowthDungeonRankForBattleDefineUI");
    // The manager's header only declares GRankName ahead, so naming None needs the enum's full
    // definition from an include.
    return GRankName::None;
}
void WorldBossManager::MyLeaderBoardResult(const List<Shared<LeaderboardEntry>>&, bool) {
    NOT_BUILT("WorldBossManager::MyLeaderBoardResult");
}
