#pragma once
#include "core/base/List.h"
#include "platform/Component.h"

class Enemy;

/// A group of monsters.
class SpawnCamp : public Component {
public:
    List<Ref<Enemy>> enemyList = New;

    void BossCreatureDie();
    void CampEnded(bool IgnoreRespawn, bool isReset, bool isFirstDelay);
    void ApplyCampChase();
    void ApplyCampAttacked();
};
