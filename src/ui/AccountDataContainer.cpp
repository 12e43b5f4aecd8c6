/*
 * Passes the method's name to NOT_BUILT and sets up no login.
 */
#include "ui/AccountDataContainer.h"

#include "platform/NotBuilt.h"

void AccountDataContainer::InitManager() {
    NOT_BUILT("AccountDataContainer::InitManager");
}
