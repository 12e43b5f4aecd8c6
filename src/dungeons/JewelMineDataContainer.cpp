#include "dungeons/JewelMineDataContainer.h"

#include "platform/NotBuilt.h"

void JewelMineDataContainer::InitManager() {
    NOT_BUILT("JewelMineDataContainer::InitManager");
}
