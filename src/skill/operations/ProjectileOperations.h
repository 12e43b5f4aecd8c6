#pragma once
#include "core/Vector3.h"
#include "skill/operations/BaseOperationRuntime.h"

struct SkillProjectileData;

// Value 0 names the projectile.

class CreateProjectile : public BaseOperationRuntime {
protected:
    void OnBegin() override;

private:
    int GetRadiusMm() const;
    Utility::Vector3 Origin(const SkillProjectileData& projectile, const BattleCreature& firer) const;
    Ref<BattleCreature> Followed(const SkillProjectileData& projectile, Utility::Vector3 origin) const;
};

class FireProjectileSkill : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
class DestroyProjectile : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
