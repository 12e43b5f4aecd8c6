#pragma once
#include "core/base/Enum.h"

/// What guide quests count; their table uses these names.
NAMED_ENUM(GuideConditionType, None, MonsterKill, ClearDungeonTime, UpgradeStat, WeaponLevelUp,
           WeaponLevelUpSimple, WeaponEquip, WeaponUpgrade, WeaponSkillLearn, SetUpSkillSlot, SkillLevelUp,
           SkillLevelUpSimple, SkillLearn, SkillTierUpgrade, SkillAwake, SkillAwakeSimple, EquipSkillStone,
           EquipSkillStoneSimple, ReforgeSkillStone, MoonGrade, PlayerLevel, GetPassReward, UsePortal,
           GoAbyss, AbyssKillCount, GoGrowthDungeon, Gacha, WeaponGachaLevel, BattleScore, StartAuto,
           CraftWing, WingLevelUp, WingLevelUpSimple, MissionClearSimple, OpenMoonBless, UpgradeMoonBless,
           MoonBlessLevel, GoWorldBoss, WorldBossDailyRewardGet, BuyShopItem, ClearChapterDungeon,
           WorldBossScore, StarBlessLevelUp, StarForceReroll, GuildBattle_Damage, GuildBattle_KillCount,
           GuildBattle_Total, FriendWeaponLevelUp, FriendWeaponLevelUpSimple, FriendSkillLearn,
           FriendSkillLevelUp, FriendSkillLevelUpSimple, FriendStatLevelUp, FriendAwakeUp,
           FriendAwakeUpSimple, GoStarTower, GoLabDungeon, GoGuildCave, GoGuildBattle, GoRaid, StarTierUp,
           FriendGet, SkillJewelEquip, SkillJewelLevelUp, SkillJewelLevelUpSimple, SkillJewelActiveSet,
           BreakItem, CraftItem, ClearJewelMine, BulletOpen, BulletLevelUp, BulletLevelUpSimple, BulletEquip,
           BulletSkillLearn)
