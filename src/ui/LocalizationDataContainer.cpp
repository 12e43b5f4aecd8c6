#include "ui/LocalizationDataContainer.h"

#include "platform/NotBuilt.h"

void LocalizationDataContainer::InitManager() {
    NOT_BUILT("LocalizationDataContainer::InitManager");
}
Dictionary<std::string, Shared<LocalizationData>> LocalizationDataContainer::SetUpLocalData(Language, bool) {
    NOT_BUILT("LocalizationDataContainer::SetUpLocalData");
    return New;
}
Dictionary<std::string, Shared<LocalizationData>> LocalizationDataContainer::GetServerLocalData(Language) {
    NOT_BUILT("LocalizationDataContainer::GetServerLocalData");
    return New;
}
