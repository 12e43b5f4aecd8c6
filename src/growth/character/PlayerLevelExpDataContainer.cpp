#include "growth/character/PlayerLevelExpDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<PlayerLevelExpData>> PlayerLevelExpDataContainer::AddData(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("PlayerLevelExpDataContainer::AddData");
    return New;
}
