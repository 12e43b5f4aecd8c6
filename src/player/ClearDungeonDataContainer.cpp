#include "player/ClearDungeonDataContainer.h"

#include "platform/NotBuilt.h"

void ClearDungeonDataContainer::InitManager() {
    NOT_BUILT("ClearDungeonDataContainer::InitManager");
}
void ClearDungeonDataContainer::LoadFirstClearDungeonData(const List<Shared<DBFirstClearDungeon>>&) {
    NOT_BUILT("ClearDungeonDataContainer::LoadFirstClearDungeonData");
}
