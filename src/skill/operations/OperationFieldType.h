#pragma once
#include "core/base/Enum.h"

/// The fields of skills and operations that skill modifiers can change. Tables name them.
NAMED_ENUM(OperationFieldType, None, SkillMp, SkillActiveCondition, SkillCoolTimeMs, SkillTargetType,
           SkillTargetCount, SkillTriggerRatio, SkillTriggerFlag, SkillTriggerValue, SkillTickTime,
           SkillClearStateType, SkillIgnoreStateType, SkillRetargetOnFire, SkillViewTargetWhileUse,
           SkillReqHpRatio, SkillMaxRangeMm, SkillFireTargetRangeMm, SkillMinRangeMm, Type, TargetType, Value,
           MaxRangeMm, AreaOffsetMm, RadiusMm, Width, Angle, ForcedDirection, DurationMs, DelayMs,
           LastDelayMs, TickTimeMs, Enabled, Disabled, ConditionType, ConditionValue, Group,
           GroupConditionType, GroupConditionValue, State, AddStateCount, MaxAccCount, FireChance, Flags,
           SkillPower, SkillPowerR, CriticalChance, CriticalPower, PiercePower, AttackByBossRatio,
           AttackExcludeBossRatio)
