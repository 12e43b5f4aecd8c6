#include "stage/DungeonCampDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<DungeonCampData>> DungeonCampDataContainer::AddData() {
    NOT_BUILT("DungeonCampDataContainer::AddData");
    return New;
}
Dictionary<int, Shared<CampCreatureInfoData>> DungeonCampDataContainer::AddCreatureData() {
    NOT_BUILT("DungeonCampDataContainer::AddCreatureData");
    return New;
}
