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
    /// False when it has ended. isForcedFire: it only strikes, and time stands still.
    bool UpdateProjectile(int64_t currentGlobalTimeMs, int deltaTimeMs,
                          const Shared<SkillProjectileInfo>& projectileInfo, bool isForcedFire);

    // Of one row: all, or the oldest alone.
    void FireProjectileSkillByOperation(int projectileIndex, bool activeAll);
    void DestroyProjectileByOperation(int projectileIndex, bool destroyAll);

    void DestroyProjectile(const Shared<SkillProjectileInfo>& projectileInfo);
    void Clear();
    void ClearBreakTimeProjectile();
    int GetCurrentProjectileCount(int projectileIndex) const;

private:
    List<Shared<SkillProjectileInfo>> LiveOf(int projectileIndex, bool all) const;
    void ShowBegin(const Shared<SkillProjectileInfo>& projectileInfo);
    void Move(SkillProjectileInfo& projectile, int deltaTimeMs) const;
    static void FindTargets(SkillProjectileInfo& projectile, bool isTickMode, bool isFiring);

    int64_t _lastProjectileUidHolder = 0;
    Utility::Vector3 AddedPosition;  // of the effects, from the last one that had it
};
