#pragma once
#include "core/base/BigNumber.h"
#include "core/base/Ref.h"

class BattleCreature;

/// What the player sees of a hit that has landed.
struct HitPresentation {
    Ref<BattleCreature> damaged;
    Ref<BattleCreature> attacker;
    bool isCritical = false;
    int64_t damage = 0;
    BigNumber bigDamage;    // instead, when the damage outgrows 64 bits
    int64_t dividedHp = 1;  // by what the damage was divided

    void show() const;
    static void showHeal(const Ref<BattleCreature>& healed, const Ref<BattleCreature>& healer, int64_t heal,
                         int64_t dividedHp);
};
