#pragma once
#include "core/base/BigNumber.h"
#include "core/base/Ref.h"
#include "core/base/Shared.h"
#include "platform/Component.h"
#include "platform/Geometry.h"

class BattleCreature;
struct CampCreatureInfoData;
class Player;
class SpawnCamp;

/// What a monster's camp knows of it.
struct EnemyData {
    Vec3 myStartPos;  // in units; the monster comes back here
    bool IsElite = false;
    bool IsBoss = false;
    bool partyDamaged = false;  // one of its camp was hit
    bool partyChasing = false;  // its camp chases the player
    bool Damaged = false;
    int rewardIndex = 0;  // 0: no items
    BigNumber rewardGold;
    BigNumber rewardExp;
    int infoDataIndex = 0;  // of its row in the camp's table
};

/// A monster's body, beside its BattleCreature: what it is in its camp, and what its death brings.
class Enemy : public Component {
public:
    /// Anew for each of its lives.
    Shared<EnemyData> enemyData;
    Ref<BattleCreature> battleCreature;
    Ref<SpawnCamp> parentCamp;
    Ref<Player> player;

    /// isSpawned: made during a battle step.
    void Init(const Shared<CampCreatureInfoData>& infoData, bool isSpawned,
              const Ref<BattleCreature>& summoner);
    /// Back to its place, as if nothing had happened.
    void InitEnemyDefaultOption();
    void CreateBattleInfo(const Shared<CampCreatureInfoData>& infoData);
    void CreateBossBattleInfo(const Shared<CampCreatureInfoData>& infoData);

    void EnemyDead();
    void CheckDrop(Vec3 pos);
    void SavechapterData();
    void AnnounceDead();

private:
    void CreateCreature(const Shared<CampCreatureInfoData>& infoData, bool isElite, bool isBoss);
    void ReportKill(bool isSummoned);
};
