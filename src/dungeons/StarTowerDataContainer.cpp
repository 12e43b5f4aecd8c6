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
