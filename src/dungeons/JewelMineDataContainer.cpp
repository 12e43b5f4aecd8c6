#include "dungeons/JewelMineDataContainer.h"

#include "platform/NotBuilt.h"

void JewelMineDataContainer::InitManager() {
    NOT_BUILT("JewelMineDataContainer::InitManager");
}
Shared<JewelMineData> JewelMineDataContainer::GetJewelMineDungeonData(int) {
    NOT_BUILT("JewelMineDataContainer::GetJewelMineDungeonData");
    return nullptr;
}
