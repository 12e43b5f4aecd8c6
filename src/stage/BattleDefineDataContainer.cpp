#include "stage/BattleDefineDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<std::string, Shared<BattleDefineData>> BattleDefineDataContainer::AddData() {
    NOT_BUILT("BattleDefineDataContainer::AddData");
    return New;
}
