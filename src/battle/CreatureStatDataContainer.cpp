#include "battle/CreatureStatDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<CreatureStatData>> CreatureStatDataContainer::AddData() {
    NOT_BUILT("CreatureStatDataContainer::AddData");
    return New;
}
