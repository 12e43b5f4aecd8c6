#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"
#include "platform/Geometry.h"

class BattleCreature;
struct CampaignDungeonData;
struct CampCreatureInfoData;
struct DungeonCampData;
class Enemy;
struct EnemyData;

/// A group of monsters around one point of the field.
class SpawnCamp : public Component {
public:
    Shared<::CampaignDungeonData> campaignDungeonData;
    Shared<::DungeonCampData> DungeonCampData;
    List<Ref<Enemy>> _enemyList = New;  // the living
    bool CampAttacked = false;
    bool CampChasing = false;
    int CampIndex = 0;
    float RespawnTime = 0;  // ms left, while it waits
    int PositionIndex = 0;  // the place that it has taken
    bool IsStartDelayedCamp = false;

    /// Fills it. forcedTier: of summoned monsters, in place of their own.
    void InitStage(bool isSpawned, const Ref<BattleCreature>& summoner, int forcedTier);
    Ref<BattleCreature> CreateEnemy(const Shared<CampCreatureInfoData>& creatureInfoData, bool isSpawned,
                                    const Ref<BattleCreature>& summoner);

    // A monster tells its camp.
    void BossCreatureDie();
    void CampEnded(bool IgnoreRespawn, bool isReset, bool isFirstDelay);
    void ApplyCampChase();
    void ApplyCampAttacked();

    /// Takes all monsters off the field.
    void ResetEnemy();
    void SetFirstRespawnDelay();
    /// All monsters back to their places, unhurt.
    void ResetPosition();

protected:
    void onCreated() override;
    void onShown() override;

private:
    static inline Static<int> campUID = 0;

    static List<Shared<CampCreatureInfoData>> ValidCreatureInfo(const ::DungeonCampData& dungeonCampData);
    void MakeEnemy(Enemy& enemy, const Shared<CampCreatureInfoData>& infoData, bool isSpawned,
                   const Ref<BattleCreature>& summoner);
    void ApplyEnemyReward(EnemyData& enemy, bool isSpawned, const CampCreatureInfoData& infoData);
    Vec3 CreateSpreadPosition() const;
    void SendHome(Enemy& enemy);
    void LeaveField();

    float BossBonusRate = 1;
    float EliteBonusRate = 1;
};
