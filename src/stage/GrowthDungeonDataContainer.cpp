/*
 * AddData reaches the NOT_BUILT marker; its result is a dictionary without rows.
 */
#include "stage/GrowthDungeonDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<std::pair<std::string, int>, Shared<GrowthDungeonData>> GrowthDungeonDataContainer::AddData() {
    NOT_BUILT("GrowthDungeonDataContainer::AddData");
    return New;
}
