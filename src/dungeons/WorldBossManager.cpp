#include "dungeons/WorldBossManager.h"

#include "platform/NotBuilt.h"

void WorldBossManager::StartInit() {
    NOT_BUILT("WorldBossManager::StartInit");
}
