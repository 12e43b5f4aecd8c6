/*
 * Holds the container's start-up call, whose body just invokes NOT_BUILT.
 */
#include "social/UserInfoDataContainer.h"

#include "platform/NotBuilt.h"

void UserInfoDataContainer::InitManager() {
    NOT_BUILT("UserInfoDataContainer::InitManager");
}
