#include "player/ClientUserDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<std::string, std::string> ClientUserDataContainer::SetUpUserClientSaveData() {
    NOT_BUILT("ClientUserDataContainer::SetUpUserClientSaveData");
    return New;
}
