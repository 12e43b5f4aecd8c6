#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"
#include "stage/BattleType.h"

struct BattleDefineData;
struct CampaignDungeonData;
class Enemy;
class SceneObject;

/// Starts stages, owns their camps, and ends battles.
class CampaignDungeonManager : public Component {
public:
    static inline Static<Ref<CampaignDungeonManager>> Instance;
    BattleType CurrentBattleType = BattleType::None;
    Ref<SceneObject> MonsterModelPool;
    /// The stage and its rules; none between stages.
    Shared<::CampaignDungeonData> CampaignDungeonData;
    Shared<::BattleDefineData> BattleDefineData;

    void UpdateRespawnTimer(int deltaTime);
    /// The body of a dead monster goes back to its pool.
    void ReturnEnemy(const Ref<Enemy>& enemy);
};
