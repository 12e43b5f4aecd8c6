#include "battle/StateDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<std::string, Shared<StateData>> StateDataContainer::AddData() {
    NOT_BUILT("StateDataContainer::AddData");
    return New;
}
