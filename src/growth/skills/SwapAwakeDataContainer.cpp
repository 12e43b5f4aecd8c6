/*
 * Gives each method of the container one NOT_BUILT step with its own name; AddSwapAwakeItem then
 * answers false, and nothing is stored.
 */
#include "growth/skills/SwapAwakeDataContainer.h"

#include "platform/NotBuilt.h"

void SwapAwakeDataContainer::InitManager() {
    NOT_BUILT("SwapAwakeDataContainer::InitManager");
}
void SwapAwakeDataContainer::ApplyUserDBData(const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("SwapAwakeDataContainer::ApplyUserDBData");
}
bool SwapAwakeDataContainer::AddSwapAwakeItem(int, int64_t) {
    NOT_BUILT("SwapAwakeDataContainer::AddSwapAwakeItem");
    return false;
}
