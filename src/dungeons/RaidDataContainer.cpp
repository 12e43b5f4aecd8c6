/*
 * Hands out the raid table; AddData returns New.
 */
#include "dungeons/RaidDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<RaidData>> RaidDataContainer::AddData() {
    NOT_BUILT("RaidDataContainer::AddData");
    return New;
}
