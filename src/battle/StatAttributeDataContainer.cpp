#include "battle/StatAttributeDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<std::string, Shared<StatAttributeData>> StatAttributeDataContainer::AddData() {
    NOT_BUILT("StatAttributeDataContainer::AddData");
    return New;
}
