#include "battle/CreatureDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<CreatureData>> CreatureDataContainer::AddData() {
    NOT_BUILT("CreatureDataContainer::AddData");
    return New;
}
