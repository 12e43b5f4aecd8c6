#pragma once
#include "core/base/Enum.h"
#include "core/base/Static.h"
#include "platform/Component.h"

/// The kinds of ranking, as the server numbers them.
NAMED_ENUM(ERankType, None, MoonPower, WorldBoss, Abyss, StarTower, Lab, Guild = 11, GuildBattle1,
           GuildBattle2, GuildBattleSum, GuildBattleTotal, Event = 101, Event_Tree)

/// The rankings.
class RankWindow : public Component {
public:
    static inline Static<Ref<RankWindow>> Instance;

    void UpdateMyRankData(ERankType rankName);
};
