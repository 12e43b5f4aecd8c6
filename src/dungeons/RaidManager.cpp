/*
 * Defines how a raid moves between waves.
 */
#include "dungeons/RaidManager.h"

#include "platform/NotBuilt.h"

Shared<RaidData> RaidManager::GetNextRaidData() {
    NOT_BUILT("RaidManager::GetNextRaidData");
    // Here RaidData is the member, not the struct, so the caller shares the present wave.
    return RaidData;
}
void RaidManager::GoNextWave() {
    NOT_BUILT("RaidManager::GoNextWave");
}
List<int> RaidManager::MakeOptionLog() {
    NOT_BUILT("RaidManager::MakeOptionLog");
    return New;
}
