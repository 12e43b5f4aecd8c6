#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"
#include "stage/BattleType.h"

class SceneObject;

/// Starts stages, owns their camps, and ends battles.
class CampaignDungeonManager : public Component {
public:
    static inline Static<Ref<CampaignDungeonManager>> Instance;
    BattleType CurrentBattleType = BattleType::None;
    Ref<SceneObject> MonsterModelPool;

    void UpdateRespawnTimer(int deltaTime);
};
