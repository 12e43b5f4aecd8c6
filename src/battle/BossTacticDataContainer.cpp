#include "battle/BossTacticDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<BossTacticData>> BossTacticDataContainer::AddData() {
    NOT_BUILT("BossTacticDataContainer::AddData");
    return New;
}
