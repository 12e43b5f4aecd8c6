#pragma once
#include "core/Vector3.h"
#include "core/base/Ref.h"

class BattleCreature;
class SceneObject;
struct OperationInfo;
struct SkillData;
struct SkillProjectileData;

/// One live projectile.
struct SkillProjectileInfo {
    int64_t Uid = 0;
    Ref<BattleCreature> FiredCreature;
    Shared<::SkillData> SkillData;  // that it carries now
    Shared<SkillProjectileData> ProjectileData;
    int SkillLevel = 0;
    Utility::Vector3 Position;
    Utility::Vector3 Direction;
    Ref<BattleCreature> FollowTarget;
    List<Ref<BattleCreature>> TouchedCreatureList = New;  // struck, and still inside
    List<Ref<BattleCreature>> FireTargetList = New;
    int64_t ElapsedTimeMs = 0;
    int64_t NextTickTimeMs = 0;
    int SetRadiusMm = 0;                    // smaller than its row's
    Shared<::OperationInfo> OperationInfo;  // that made it
    Ref<SceneObject> ProjectileEffect;
    bool IsExpired = false;
};
