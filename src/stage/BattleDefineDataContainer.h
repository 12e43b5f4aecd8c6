#pragma once
#include "core/base/Dictionary.h"

/// The rules of one kind of battle.
struct BattleDefineData {
    bool BossHpBar = false;
    bool BossDamageScore = false;
    bool SummonerKillScore = false;
    bool ViewHpPercent = false;
    int HpBarXOffset = 0;
    bool InfiniteBoss = false;  // hits don't lower its HP
};

/// The rules by which battles are won.
class BattleDefineDataContainer {
public:
    Dictionary<std::string, Shared<BattleDefineData>> AddData();
};
