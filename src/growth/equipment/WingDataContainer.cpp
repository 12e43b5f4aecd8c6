/*
 * Defines WingDataContainer::AddData, which goes to NOT_BUILT, followed by New.
 */
#include "growth/equipment/WingDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<WingData>> WingDataContainer::AddData() {
    NOT_BUILT("WingDataContainer::AddData");
    return New;
}
