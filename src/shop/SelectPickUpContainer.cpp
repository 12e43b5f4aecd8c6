#include "shop/SelectPickUpContainer.h"

#include "platform/NotBuilt.h"

void SelectPickUpContainer::InitManager() {
    NOT_BUILT("SelectPickUpContainer::InitManager");
}
