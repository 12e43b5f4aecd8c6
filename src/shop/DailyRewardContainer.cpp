/*
 * Passes the name of each method to NOT_BUILT. The items, codes and counts handed in are not read,
 * so a call leaves the container as it was.
 */
#include "shop/DailyRewardContainer.h"

#include "platform/NotBuilt.h"

void DailyRewardContainer::InitManager() {
    NOT_BUILT("DailyRewardContainer::InitManager");
}
void DailyRewardContainer::ApplyUserDBData(const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("DailyRewardContainer::ApplyUserDBData");
}
void DailyRewardContainer::GetDailyProductReward(const std::string&, int) {
    NOT_BUILT("DailyRewardContainer::GetDailyProductReward");
}
void DailyRewardContainer::GetDailyRewardItem(int, int) {
    NOT_BUILT("DailyRewardContainer::GetDailyRewardItem");
}
