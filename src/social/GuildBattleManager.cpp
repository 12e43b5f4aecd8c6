#include "social/GuildBattleManager.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(GuildBattleManager);

void GuildBattleManager::AddKillCount() {
    NOT_BUILT("GuildBattleManager::AddKillCount");
}
BigNumber GuildBattleManager::GetTotalScoreByDamage(const BigNumber& damage) {
    NOT_BUILT("GuildBattleManager::GetTotalScoreByDamage");
    return damage;
}
