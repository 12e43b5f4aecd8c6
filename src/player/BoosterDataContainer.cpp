#include "player/BoosterDataContainer.h"

#include "platform/NotBuilt.h"

void BoosterDataContainer::InitManager() {
    NOT_BUILT("BoosterDataContainer::InitManager");
}
void BoosterDataContainer::ApplyUserDBData(const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("BoosterDataContainer::ApplyUserDBData");
}
void BoosterDataContainer::ActiveTotalBooster() {
    NOT_BUILT("BoosterDataContainer::ActiveTotalBooster");
}
void BoosterDataContainer::InActiveBooster(int) {
    NOT_BUILT("BoosterDataContainer::InActiveBooster");
}
void BoosterDataContainer::AddBoosterItem(int, int, bool) {
    NOT_BUILT("BoosterDataContainer::AddBoosterItem");
}
int BoosterDataContainer::GetBoosterValue(BoosterType, const std::string&) {
    NOT_BUILT("BoosterDataContainer::GetBoosterValue");
    return 0;
}
