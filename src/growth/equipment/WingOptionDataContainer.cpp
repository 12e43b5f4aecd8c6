/*
 * Defines the loaders for wing options and level factors; both go to NOT_BUILT, followed by New.
 */
#include "growth/equipment/WingOptionDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<WingOptionData>> WingOptionDataContainer::AddData() {
    NOT_BUILT("WingOptionDataContainer::AddData");
    return New;
}
Dictionary<int, Shared<WingLevelFactorData>> WingOptionDataContainer::AddData2() {
    NOT_BUILT("WingOptionDataContainer::AddData2");
    return New;
}
