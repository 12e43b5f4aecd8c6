#pragma once
#include "core/base/Enum.h"

/// The leaderboards; requests send the number.
NAMED_ENUM(ERankType, None, MoonPower, WorldBoss, Abyss, StarTower, Lab, Guild = 11, GuildBattle1 = 12,
           GuildBattle2 = 13, GuildBattleSum = 14, GuildBattleTotal = 15, Event = 101, Event_Tree = 102)

/// Where a leaderboard's answer goes.
NAMED_ENUM(ELeaderBoardResultTarget, RankWindow, WorldBoss, WorldBossResult, EventBoss, StarTower, EventTree,
           Lab)
