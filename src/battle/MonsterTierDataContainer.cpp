#include "battle/MonsterTierDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<MonsterTierData>> MonsterTierDataContainer::AddData() {
    NOT_BUILT("MonsterTierDataContainer::AddData");
    return New;
}
