#pragma once
#include "core/base/Shared.h"
#include "platform/Component.h"

class SpawnCamp;

/// What a monster's camp knows of it.
struct EnemyData {
    bool IsElite = false;
    bool IsBoss = false;
    bool Damaged = false;
};

/// A monster's body, beside its BattleCreature.
class Enemy : public Component {
public:
    Shared<EnemyData> enemyData;
    Ref<SpawnCamp> parentCamp;

    void EnemyDead();
};
