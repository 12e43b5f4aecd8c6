#pragma once
#include "core/Vector3.h"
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
    int ChapterIndex = 0;
    int DungeonIndex = 0;
    bool IsInTrial = false;
    float OrdealSightRatio = 1;  // how far monsters see in ordeals
    Ref<SceneObject> MonsterModelPool;
    /// The stage and its rules; none between stages.
    Shared<::CampaignDungeonData> CampaignDungeonData;
    Shared<::BattleDefineData> BattleDefineData;

    void UpdateRespawnTimer(int deltaTime);
    void EndCampaign(BattleType battleType, bool PlayerDie);
    // The ground on which creatures may stand.
    static bool IsInFieldMapBoundary(Utility::Vector3 position) {
        return GetValidPosition(position) == position;
    }
    static Utility::Vector3 GetValidPosition(Utility::Vector3 position);
    /// The body of a dead monster goes back to its pool.
    void ReturnEnemy(const Ref<Enemy>& enemy);
};
