/*
 * Gives the guild battle calls bodies that invoke NOT_BUILT; those with a result then return a
 * neutral one.
 */
#include "social/GuildBattleManager.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(GuildBattleManager);

void GuildBattleManager::AddKillCount() {
    NOT_BUILT("GuildBattleManager::AddKillCount");
}
BigNumber GuildBattleManager::GetTotalScoreByDamage(const BigNumber& damage) {
    NOT_BUILT("GuildBattleManager::GetTotalScoreByDamage");
    // The damage comes back as it was, without the ratios of RankBattleData.
    return damage;
}
Shared<GuildCaveData> GuildBattleManager::GetNextCaveData() {
    NOT_BUILT("GuildBattleManager::GetNextCaveData");
    // Null stands for no next cave, so callers must check it.
    return nullptr;
}
void GuildBattleManager::GoNextWave() {
    NOT_BUILT("GuildBattleManager::GoNextWave");
}
void GuildBattleManager::ExitCave() {
    NOT_BUILT("GuildBattleManager::ExitCave");
}
void GuildBattleManager::CheckRetryTime() {
    NOT_BUILT("GuildBattleManager::CheckRetryTime");
}
