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
