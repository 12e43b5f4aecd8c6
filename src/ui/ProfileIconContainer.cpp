/*
 * Reports each call through NOT_BUILT under the method's own name; the costume lookup then answers
 * 0 for whatever index it is given.
 */
#include "ui/ProfileIconContainer.h"

#include "platform/NotBuilt.h"

void ProfileIconContainer::InitManager() {
    NOT_BUILT("ProfileIconContainer::InitManager");
}
void ProfileIconContainer::CheckGetNewProfileIcon(int) {
    NOT_BUILT("ProfileIconContainer::CheckGetNewProfileIcon");
}
int ProfileIconContainer::GetIconIndexUsingCostumeIndex(int) {
    NOT_BUILT("ProfileIconContainer::GetIconIndexUsingCostumeIndex");
    return 0;
}
