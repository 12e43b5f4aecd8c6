/*
 * Hands out a New dictionary of guide steps by int key.
 */
#include "quests/GameGuideDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<GameGuideData>> GameGuideDataContainer::AddData() {
    NOT_BUILT("GameGuideDataContainer::AddData");
    return New;
}
