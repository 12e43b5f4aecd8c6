#include "stage/FixedCampPositionDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<FixedCampPositionData>> FixedCampPositionDataContainer::AddData() {
    NOT_BUILT("FixedCampPositionDataContainer::AddData");
    return New;
}
