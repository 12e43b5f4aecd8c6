#pragma once
#include "core/base/Enum.h"

/// Why something is granted. Bonuses and counters depend on it.
NAMED_ENUM(RewardReasonType, None, ChapterMonsterDrop, ForcedDrop, ClearReward, Mail, BattlePassReward,
           Achieve, Shop, Gacha, GameGuideReward, AbyssReward, WorldBossReward, GrowthDungeonReward,
           PlayerLevelUp, Cheat, ReturnReward, RaidReward, CaveReward, NewUser, BreakItem, AwakeSkill,
           SkillLevelUp, UpgradeSkill, AddSkill, RerollSkillStone, AddWeapon, LearnWeaponSkill, UpgradeWeapon,
           CraftOrUpgradeWing, AccessoryLevelUp, AccessoryAwake, BreakAccessory)
