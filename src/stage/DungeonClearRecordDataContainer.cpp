/*
 * InitManager reaches the NOT_BUILT marker and loads no records.
 */
#include "stage/DungeonClearRecordDataContainer.h"

#include "platform/NotBuilt.h"

void DungeonClearRecordDataContainer::InitManager() {
    NOT_BUILT("DungeonClearRecordDataContainer::InitManager");
}
