#include "core/ConstantDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<std::string, Shared<ConstantData>> ConstantDataContainer::SetUpConstantData() {
    NOT_BUILT("ConstantDataContainer::SetUpConstantData");
    return New;
}
