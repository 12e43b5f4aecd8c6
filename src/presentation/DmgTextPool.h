#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

class BattleCreature;
class BigNumber;
struct Vec3;

/// The numbers that rise from hits and heals. dividedHp: what the number was divided by.
class DmgTextPool : public Component {
public:
    static inline Static<Ref<DmgTextPool>> Instance;
    bool DamageTextOn = true;

    static void AddDmgText(const BigNumber& damage, Vec3 Position, const Ref<BattleCreature>& attacker,
                           bool isCritical, int64_t dividedHp);
    static void AddHealText(int64_t heal, Vec3 Position, const Ref<BattleCreature>& healer,
                            int64_t dividedHp);
};
