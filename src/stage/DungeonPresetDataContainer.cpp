/*
 * InitManager reaches the NOT_BUILT marker and loads no presets.
 */
#include "stage/DungeonPresetDataContainer.h"

#include "platform/NotBuilt.h"

void DungeonPresetDataContainer::InitManager() {
    NOT_BUILT("DungeonPresetDataContainer::InitManager");
}
