#pragma once
#include "core/Vector3.h"
#include "skill/operations/BaseOperationRuntime.h"

struct SkillProjectileData;

// The first value is a projectile.

/// Then: x, y, distance forward, true for x and y of the field itself.
class CreateProjectile : public BaseOperationRuntime {
protected:
    void OnBegin() override;

private:
    int GetRadiusMm() const;
    Utility::Vector3 Origin(const SkillProjectileData& projectile, const BattleCreature& firer) const;
    Ref<BattleCreature> Followed(const SkillProjectileData& projectile, Utility::Vector3 origin) const;
};

/// Then: true for all of them, not the oldest alone.
class FireProjectileSkill : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
/// As above, and of several rows: "10|11".
class DestroyProjectile : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
