#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Enum.h"

class Shape;

/// What the screen shows besides in some kinds of battle.
NAMED_ENUM(BattleUIType, None, Moon, MiniMap)

/// The rules of one kind of battle.
struct BattleDefineData {
    std::string BattleDefineCode;
    bool BossHpBar = false;
    int HpBarXOffset = 0;
    bool BossDamageScore = false;  // damage to bosses is the score
    bool SummonerKillScore = false;
    bool InfiniteBoss = false;  // hits don't lower its HP
    bool ViewHpPercent = false;
    bool DungeonCreatureCounter = false;
    List<std::string> BattleUI = New;
    bool AddBossToCamera = false;
    List<int> BossOffset = New;  // of the camera from such a boss
    void describe(Shape& shape);

    /// What is written in BattleUI; [None] when nothing is.
    const List<BattleUIType>& E_BattleUI() const;

private:
    mutable List<BattleUIType> _battleUI;
};

/// The rules by which battles are won.
class BattleDefineDataContainer {
public:
    Dictionary<std::string, Shared<BattleDefineData>> AddData();
};
