#pragma once
#include "core/base/Static.h"

/// The creatures that take part in the battle.
class BattleCreatureContainer {
public:
    static inline Static<BattleCreatureContainer*> instance;

    void UpdateCreature(int deltaTime);
    void UpdateCreatureTransform(int deltaTime);
};
