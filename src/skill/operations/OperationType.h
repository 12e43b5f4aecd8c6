#pragma once
#include "core/base/Enum.h"

/// What an operation does to the creature that it is on. The skill table names them.
NAMED_ENUM(OperationType, None, GetHeal, GetHealByMaxHpR, GetDamage, GetDamageR, GetDamageByMaxHpR,
           GetDamageByHpR, GetMana, GetManaR, ModPower, ModPowerR, ModDefence, ModDefenceR, ModMoveSpeed,
           ModMoveSpeedR, ModCriticalPower, ModCriticalChance, ModWeakness, ModAttackSpeed, ModToughness,
           ModHitCcChance, ModAntiCcChance, ModMaxDamageRatio, ModMinDamageRatio, ModHpRegen, ModHpRegenRatio,
           ModMpRegen, ModMpRegenRatio, ModRecoverPower, Stun, ImmuneCc, Immortal, Pulling, Silence,
           Untargetable, Dispel, DashToTarget, DashFromMyself, ModSkillPower, ModSkillPowerR, ModSkillEnabled,
           ModSkillDisabled, ModSkill, ModSkillR, SetSkill, UseSkill, GetStateDamage, ModMaxHp, ModMaxHpR,
           ModMaxMp, ModMaxMpR, ModPiercePower, Knockback, Frozen, Cleanse, ClearSkillOperation, ClearState,
           ModAttackByBoss, ModAttackByRace, UsePassiveSkill, EnablePassiveSkill, IgnoreDamageUnderHpR,
           ModAttackPower, CreateProjectile, EscapeDeath, StartCooltime, OverrideStat, SetDamage,
           ChangeStateValue, SetTriggerTimer, ModSkillLevel, ModGoldBonus, ModExpBonus, ModItemBonus,
           AddSkillLevel, ModAllSkillLevel, ChangeSkillByState, ModMpPerKill, ModMpRatioPerKill, ModHpPerKill,
           ModHpRatioPerKill, ModCoolTimeSpeed, ModCoolTime, ModCoolTimeR, ModFirePower, ModWaterPower,
           ModLightPower, ModDarkPower, ModAllAttrPower, ModWeaponUpStoneBonus, ModAttackByBossRatio,
           ModAttackExcludeBossRatio, ModFireSkillLevel, ModWaterSkillLevel, ModDarkSkillLevel,
           ModLightSkillLevel, ModPassiveSkillLevel, SpawnCreature, SpawnDungeonCamp, ModCastingSpeed, Down,
           BossDown, Die, ModStateTime, ModStateTimeR, ModBreakTimeRatio, ModBreakPower, ModAttackBonusRatio,
           ModMpRecoverPower, ModBaseAttackPower, ModBaseAttackPower2, ModAttackR2, ModPiercePowerAll,
           ModAddSkillPower, ModFireWeakness, ModWaterWeakness, ModLightWeakness, ModDarkWeakness,
           ModDefencePower, GetDotR, ModLightCoolTimeRatio, ModDarkCoolTimeRatio, ModFireCoolTimeRatio,
           ModWaterCoolTimeRatio, ModAllAttrWeakness, ModBaseAttackWeakness, FireProjectileSkill, ApplyModel,
           ApplySkin, RecoverBreakGuageFull, DestroyProjectile)

/// Where an operation's area lies.
NAMED_ENUM(OperationTargetType, None, Myself, Target, FiredTargetGround, FiredGround)

NAMED_ENUM(OperationConditionType, None, Random, HpRatio, State, MpRatio, StateCount, SkillLevel, IsCoolTime,
           BattleDefineCode, BattleTypeCode, Boss, Elite, Chapter, CreatureIndex)

/// What came of beginning an operation on a creature.
enum class OperationResult : int32_t { Success, Fail, Immune, Regist, Miss };

NAMED_ENUM(OperationFlag, None,
           ExcludeTarget,          // an area leaves out whom the skill was fired at
           WhileSkillUse,          // ends with the use of its skill, if that takes time
           Disabled,               // takes part only while a skill modifier enables it
           Positive, Negative,     // labels for people
           WatchCondition,         // the condition is looked at again with every tick
           ExpireOnConditionFail,  // and ends the operation instead of switching it off
           CheckConditionOnBegin,  // on its holder, instead of when the skill fires
           CheckConditionOnReady,  // on the skill's target, when the reservation is over
           OverrideAllState,       // replaces the state whoever brought it
           IgnoreImmune, IgnoreResist,
           UpdateSkillLevel,     // follows its firer's skill level with every tick
           IsSticky,             // outlives its holder's death and the end of the wave
           RetargetOnAdd,        // looks for a new target when the reservation is over
           RetargetOnAddIfDied,  // only when the first one is gone
           CancelReserve)        // the reservation ends with the use of its skill
