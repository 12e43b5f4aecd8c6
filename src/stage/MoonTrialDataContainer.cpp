#include "stage/MoonTrialDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<std::string, Shared<MoonTrialData>> MoonTrialDataContainer::AddData() {
    NOT_BUILT("MoonTrialDataContainer::AddData");
    return New;
}
