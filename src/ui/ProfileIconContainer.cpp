#include "ui/ProfileIconContainer.h"

#include "platform/NotBuilt.h"

void ProfileIconContainer::InitManager() {
    NOT_BUILT("ProfileIconContainer::InitManager");
}
