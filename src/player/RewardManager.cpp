#include "player/RewardManager.h"

#include "platform/NotBuilt.h"

Dictionary<int, List<Shared<RewardData>>> RewardManager::SetupRewardDic() {
    NOT_BUILT("RewardManager::SetupRewardDic");
    return New;
}
Dictionary<std::string, List<Shared<ItemGroupData>>> RewardManager::SetupItemGroupDic() {
    NOT_BUILT("RewardManager::SetupItemGroupDic");
    return New;
}
