/*
 * Holds the entry points for growth and gold dungeons, each of which reaches the NOT_BUILT marker
 * and changes no state. The two with a result give a neutral one: no rank, and false. FailWindow
 * calls the retry and exit functions, and uses ExitGrowthDungeon for both kinds of dungeon.
 */
#include "stage/GrowthDungeonManager.h"

#include "platform/NotBuilt.h"
#include "stage/BattleDefineRuleController.h"

GRankName GrowthDungeonManager::GetGrowthDungeonRankForBattleDefineUI() {
    NOT_BUILT("GrowthDungeonManager::GetGrowthDungeonRankForBattleDefineUI");
    return GRankName::None;
}
bool GrowthDungeonManager::ClearGrowthDungeonRank() {
    NOT_BUILT("GrowthDungeonManager::ClearGrowthDungeonRank");
    return false;
}
void GrowthDungeonManager::UpdateRankSprite() {
    NOT_BUILT("GrowthDungeonManager::UpdateRankSprite");
}
void GrowthDungeonManager::RetryGrowthDungeon() {
    NOT_BUILT("GrowthDungeonManager::RetryGrowthDungeon");
}
void GrowthDungeonManager::ExitGrowthDungeon() {
    NOT_BUILT("GrowthDungeonManager::ExitGrowthDungeon");
}
void GrowthDungeonManager::EndGoldDungeon(int, const std::string&,
                                          std::function<void(const std::string&, const std::string&)>) {
    NOT_BUILT("GrowthDungeonManager::EndGoldDungeon");
}
void GrowthDungeonManager::RetryGoldDungeon() {
    NOT_BUILT("GrowthDungeonManager::RetryGoldDungeon");
}
