#pragma once
#include "core/base/Enum.h"

/// The kinds of battle; the stage tables use these names.
NAMED_ENUM(BattleType, None, Campaign, Trial, WorldBoss, Abyss, Growth, Raid, EventBossOld, StarTower, Cave,
           GoldDungeon, FriendDungeon, Story, GetFriend, GuildBoss, ChapterOrdeal, JewelMine, Lab, EventBoss)
