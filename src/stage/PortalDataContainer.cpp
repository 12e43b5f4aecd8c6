/*
 * Both methods pass their own name to NOT_BUILT and answer with a new dictionary that holds no
 * portals.
 */
#include "stage/PortalDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<PortalData>> PortalDataContainer::AddData() {
    NOT_BUILT("PortalDataContainer::AddData");
    return New;
}
Dictionary<int, Shared<PortalData>> PortalDataContainer::AddData2() {
    NOT_BUILT("PortalDataContainer::AddData2");
    return New;
}
