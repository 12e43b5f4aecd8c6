#pragma once
#include "core/Vector3.h"
#include "core/base/Ref.h"

class BattleCreature;
struct OperationInfo;
struct SkillData;
struct SkillProjectileData;
struct SkillProjectileInfo;

/// The projectiles that a creature has fired: small areas that move and carry a skill.
class SkillProjectileContainer {
public:
    explicit SkillProjectileContainer(BattleCreature& owner) : Owner(owner) {}

    BattleCreature& Owner;
    List<Shared<SkillProjectileInfo>> ProjectileInfoList = New;  // oldest first

    /// radiusMm: when it is smaller than the row's.
    void AddProjectile(const Shared<OperationInfo>& spawnOperationInfo,
                       const Shared<SkillProjectileData>& projectileData,
                       const Ref<BattleCreature>& firedCreature, int skillLevel,
                       Utility::Vector3 originPosition, Utility::Vector3 direction,
                       const Ref<BattleCreature>& followTarget, int radiusMm);
    /// One battle step.
    void Update(int deltaTimeMs);

    // Of one row: all, or the oldest alone.
    void FireProjectileSkillByOperation(int projectileIndex, bool activeAll);
    void DestroyProjectileByOperation(int projectileIndex, bool destroyAll);

    void DestroyProjectile(const Shared<SkillProjectileInfo>& projectileInfo);
    void Clear();
    void ClearBreakTimeProjectile();
    int GetCurrentProjectileCount(int projectileIndex) const;
};
