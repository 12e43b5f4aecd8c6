#pragma once
#include "core/base/Enum.h"

/// Everything that a creature fights with. The numbers are known to stored data; new members go to the end.
NAMED_ENUM(StatType, None, MaxHp, MaxMp, Attack, AddedAttack, AddedAttackR, AttackSpeed, Defence,
           AddedDefence, AddedDefenceR, CriticalChance, CriticalPower, Toughness, Weakness, HpRegen, MpRegen,
           HpRecoverPower, AntiCcChance, HitCcChance, HpStealPower, MoveSpeed, MinDamageRatio, MaxDamageRatio,
           BonusGoldPercent, BonusExpPercent, BonusItemPercent, AllSkillLevel, MpRecoverPower, AttackPower,
           DefencePower, MaxHpR, FireSkillLevel, WaterSkillLevel, LightSkillLevel, DarkSkillLevel, FirePower,
           WaterPower, LightPower, DarkPower, MpPerKill, HpPerKill, PiercePower, MaxMpR, CoolTimeSpeed,
           BonusWeaponUpStonePercent, AttackByBossRatio, AttackExcludeBossRatio, PassiveSkillLevel,
           CastingSpeed, HpRegenRatio, MpRegenRatio, MpRatioPerKill, HpRatioPerKill, AllAttrPower,
           BonusSkillUpStonePercent, LuckyGoldPercent, BreakPower, BreakTimeRatio, DividedHp, FireWeakness,
           WaterWeakness, LightWeakness, DarkWeakness, AllAttrWeakness, AttackBonusRatio, AttackR2,
           BaseAttackPower, PiercePowerAll, AddSkillPower, FriendAttackRatio, AttackR3, LightCoolTimeRatio,
           DarkCoolTimeRatio, FireCoolTimeRatio, WaterCoolTimeRatio, BaseAttackPower2, LightPower2,
           DarkPower2, FirePower2, WaterPower2, AllAttrPower2, AddSkillPower2, BaseAttackWeakness, AttackR4,
           BaseAttackPower3, AttackPower2, AttackPowerFriend, Hp, Mp, HpRatioM, MpRatioM, EnemyCount)

inline constexpr int StatTypeCount = 92;
