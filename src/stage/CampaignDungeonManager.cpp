#include "stage/CampaignDungeonManager.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(CampaignDungeonManager);

void CampaignDungeonManager::UpdateRespawnTimer(int) {
    NOT_BUILT("CampaignDungeonManager::UpdateRespawnTimer");
}
void CampaignDungeonManager::ReturnEnemy(const Ref<Enemy>&) {
    NOT_BUILT("CampaignDungeonManager::ReturnEnemy");
}
