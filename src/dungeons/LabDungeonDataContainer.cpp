/*
 * Defines the calls around a lab run and the two lab tables. The methods share no state: each one
 * passes its NOT_BUILT marker, and the two getters then return New.
 */
#include "dungeons/LabDungeonDataContainer.h"

#include "platform/NotBuilt.h"

void LabDungeonDataContainer::InitContainer() {
    NOT_BUILT("LabDungeonDataContainer::InitContainer");
}
Dictionary<int, Shared<LabDungeonData>> LabDungeonDataContainer::GetLabDic() {
    NOT_BUILT("LabDungeonDataContainer::GetLabDic");
    return New;
}
Dictionary<int, Shared<LabDungeonRankRewardData>> LabDungeonDataContainer::GetLabRankRewardDic() {
    NOT_BUILT("LabDungeonDataContainer::GetLabRankRewardDic");
    return New;
}
void LabDungeonDataContainer::UpdateTopFloor() {
    NOT_BUILT("LabDungeonDataContainer::UpdateTopFloor");
}
// Neither the callback nor the three values are used, so a caller gets no answer through the
// callback.
void LabDungeonDataContainer::EndLabDungeon(
    int, int, bool,
    std::function<void(bool, float, const List<Shared<RewardResult>>&, const List<Shared<RewardResult>>&)>) {
    NOT_BUILT("LabDungeonDataContainer::EndLabDungeon");
}
void LabDungeonDataContainer::ExitLabDungeon() {
    NOT_BUILT("LabDungeonDataContainer::ExitLabDungeon");
}
void LabDungeonDataContainer::RetryLab() {
    NOT_BUILT("LabDungeonDataContainer::RetryLab");
}
