#include "stage/CampaignDungeonManager.h"

#include "battle/Player.h"
#include "core/base/Numbers.h"
#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(CampaignDungeonManager);

void CampaignDungeonManager::UpdateRespawnTimer(int) {
    NOT_BUILT("CampaignDungeonManager::UpdateRespawnTimer");
}
void CampaignDungeonManager::ReturnEnemy(const Ref<Enemy>&) {
    NOT_BUILT("CampaignDungeonManager::ReturnEnemy");
}
void CampaignDungeonManager::EndCampaign(BattleType, bool) {
    NOT_BUILT("CampaignDungeonManager::EndCampaign");
}
Utility::Vector3 CampaignDungeonManager::GetValidPosition(Utility::Vector3 position) {
    const auto held = [](int64_t value, float least, float most) {
        return std::max(std::min(value, toLong(most * 1000)), toLong(least * 1000));
    };
    position.x = held(position.x, Player::BoundaryX2, Player::BoundaryX1);
    position.y = held(position.y, Player::BoundaryY2, Player::BoundaryY1);
    return position;
}
