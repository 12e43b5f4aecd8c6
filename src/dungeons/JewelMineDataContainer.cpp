/*
 * Defines the entry points of the jewel mine, each of which carries a NOT_BUILT marker.
 */
#include "dungeons/JewelMineDataContainer.h"

#include "platform/NotBuilt.h"

void JewelMineDataContainer::InitManager() {
    NOT_BUILT("JewelMineDataContainer::InitManager");
}
// The result is null for every index, so a caller must test it before it reads ReqStamina.
Shared<JewelMineData> JewelMineDataContainer::GetJewelMineDungeonData(int) {
    NOT_BUILT("JewelMineDataContainer::GetJewelMineDungeonData");
    return nullptr;
}
// The callback is not invoked, so nothing may wait for it.
void JewelMineDataContainer::EndJewelMineBattle(int, int, int,
                                                std::function<void(const List<Shared<RewardResult>>&)>) {
    NOT_BUILT("JewelMineDataContainer::EndJewelMineBattle");
}
void JewelMineDataContainer::ExitJewelMineDungeon() {
    NOT_BUILT("JewelMineDataContainer::ExitJewelMineDungeon");
}
void JewelMineDataContainer::RetryJewelMineDungeon() {
    NOT_BUILT("JewelMineDataContainer::RetryJewelMineDungeon");
}
