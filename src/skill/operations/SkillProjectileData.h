#pragma once
#include <string>

#include "core/base/Enum.h"
#include "core/base/List.h"

class Shape;

/// By what a projectile chooses the skill that it fires. The others are never met.
NAMED_ENUM(SkillProjectileConditionType, None, BattleType, BattleDefineCode, EnemyInProjectileCount,
           EnemyTotalCount, AllyCount, SummoneeCount, BossExist, ChapterIndex, HpRatio, State, MpRatio,
           StateCount, IsCoolTime)

/// What a projectile carries, and how it moves and strikes.
struct SkillProjectileData {
    int Index = 0;
    List<int> SkillIndex;  // the first, and those that the fire conditions choose
    List<std::string> SkillFireCondition1;
    List<std::string> SkillFireCondition2;
    int DurationMs = 0;             // 0: for ever
    List<int> TickIntervalMs;       // without one it strikes whom it touches, once
    int RadiusMm = 0;               // 0: everywhere
    int Width = 0;                  // half of a band's along its way; 0: no band
    int MaxProjectileCount = 0;     // of one creature; the oldest one gives way. 0: any number
    int MaxTargetCount = 0;         // in one step; 0: any number
    bool TargetByDistance = false;  // the nearest first
    int SpeedMms = 0;
    std::string SpawnPosition;
    bool FollowTarget = false;
    std::string FollowTargetType;
    bool DisableFieldOut = false;  // stays on the field
    bool RetargetOnDead = false;
    bool ApplyAttackSpeed = false;
    int AttackSpeedRatio = 0;
    bool ApplyCastingSpeed = false;
    int CastingSpeedRatio = 0;
    bool IsBreakTimeProjectile = false;  // ends with a boss's break
    bool CheckCanTargeted = false;

    // Read from the conditions.
    SkillProjectileConditionType FireConditionType1{};
    SkillProjectileConditionType FireConditionType2{};

    void describe(Shape& shape);
};
