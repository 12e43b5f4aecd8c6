#include "social/GuildBattleManager.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(GuildBattleManager);

void GuildBattleManager::AddKillCount() {
    NOT_BUILT("GuildBattleManager::AddKillCount");
}
