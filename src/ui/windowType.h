#pragma once
#include "core/base/Enum.h"

/// Names every window; the tables use these names.
NAMED_ENUM(windowType, None, shop, stat, Skill, SkillInfo, EquipItem, gacha, gachaResult, achieve, gameOption,
           mail, WeaponInfo, chat, rank, portal, worldBossInfo, worldBoss, worldBossResult, trialResult,
           StoneInTheSkill, SkillStoneOnlyInfo, SkillEquipSlot, StoneReroll, DropItemBox, WingInfo,
           SelectWindow, GrowthDungeon, GrowthDungeonResult, StoneOptionListWindow, StoneBaseOptionWindow,
           PlayerDeadWindow, ProductWindow, PurchaseProductWindow, CostumeInfo, ChangeNickName, BattlePass,
           EventBattlePass, ReturnReward, Abyss, AbyssInfo, AbyssReward, AbyssClear, AbyssFail, Raid,
           RaidClear, RaidFail, AccessoryInfo, NoticeWindow, AppReviewWindow, SelectItemWindow, CouponWindow,
           TempGuildWindow, GuildWindow, AppQuit, FailWindow, CaveClearWindow, AttendanceWindow,
           EventBossWindow, EventBoxWindow, EventBossResultWindow, NewBattlePassWindow, StarTowerWindow,
           StarTowerClearWindow, OptionListWindow, StarTierResultWindow, PresetWindow,
           GoldDungeonResultWindow, AttrWindow, FriendDungeonWindow, FriendCreatureWindow,
           StoryDungeonClearWindow, GetFriendWindow, FriendAwakeResultWindow, EventBingoWindow,
           EventChristmasTreeWindow, EventChristmasTreeTotalWindow, EventOnGameWindow, GuildBattleWindow,
           GuildRankBattleResultWindow, CostumeWindow, ProfileIconSelectWindow, ChapterOrdealClearWindow,
           GuideQuestWindow, SkillJewelInfoWindow, CraftItemWindow, JewelMineWindow, JewelMineResultWindow,
           ItemBreakWindow, SkillJewelBreakWindow, TimeLimitPopUpWindow, SwapAwakeWindow, EventScheduleWindow,
           UserInfoDataWindow, DungeonClearRecordWindow, SkillEquipWindow, LabDungeonWindow,
           LabDungeonClearWindow, BulletInfoWindow, BulletPreviewWindow, EventDartWindow, HotDealWindow,
           BenefitCollectWindow)
