#pragma once

class BattleCreature;

/// The projectiles that a creature has fired.
class SkillProjectileContainer {
public:
    explicit SkillProjectileContainer(BattleCreature& owner) : Owner(owner) {}

    BattleCreature& Owner;

    void Update(int deltaTimeMs);
    void ClearBreakTimeProjectile();
};
