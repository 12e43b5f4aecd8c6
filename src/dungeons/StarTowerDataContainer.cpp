/*
 * Defines the calls around a star tower run and the two tower tables. Each method passes its
 * NOT_BUILT marker, the getters then return New, and none of them reads or changes
 * InStarTowerIndex.
 */
#include "dungeons/StarTowerDataContainer.h"

#include "platform/NotBuilt.h"

void StarTowerDataContainer::InitContainer() {
    NOT_BUILT("StarTowerDataContainer::InitContainer");
}
Dictionary<int, Shared<StarTowerData>> StarTowerDataContainer::GetStarTowerDic() {
    NOT_BUILT("StarTowerDataContainer::GetStarTowerDic");
    return New;
}
Dictionary<int, Shared<StarTowerRankRewardData>> StarTowerDataContainer::GetStarTowerRankRewardDic() {
    NOT_BUILT("StarTowerDataContainer::GetStarTowerRankRewardDic");
    return New;
}
void StarTowerDataContainer::UpdateTopFloor() {
    NOT_BUILT("StarTowerDataContainer::UpdateTopFloor");
}
// The callback and the three values stay unnamed and unused, so a caller gets no answer through
// the callback.
void StarTowerDataContainer::EndStarTower(
    int, int, bool,
    std::function<void(bool, float, const List<Shared<RewardResult>>&, const List<Shared<RewardResult>>&)>) {
    NOT_BUILT("StarTowerDataContainer::EndStarTower");
}
void StarTowerDataContainer::ExitStarTower() {
    NOT_BUILT("StarTowerDataContainer::ExitStarTower");
}
void StarTowerDataContainer::RetryStartTower() {
    NOT_BUILT("StarTowerDataContainer::RetryStartTower");
}
