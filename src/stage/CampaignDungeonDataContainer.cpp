#include "stage/CampaignDungeonDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<std::pair<int, int>, Shared<CampaignDungeonData>> CampaignDungeonDataContainer::AddData() {
    NOT_BUILT("CampaignDungeonDataContainer::AddData");
    return New;
}
