/*
 * Defines the set-up and the crafting check, which go to NOT_BUILT; false follows the check.
 */
#include "growth/skills/CraftItemDataContainer.h"

#include "platform/NotBuilt.h"

void CraftItemDataContainer::InitManager() {
    NOT_BUILT("CraftItemDataContainer::InitManager");
}
bool CraftItemDataContainer::CheckCanCraft(int, int) {
    NOT_BUILT("CraftItemDataContainer::CheckCanCraft");
    return false;
}
