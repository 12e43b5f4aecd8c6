#pragma once
#include "core/Vector3.h"
#include "core/base/List.h"

struct CampCreatureInfoData;
struct CreatureData;
class StatData;

/// What a creature is made from. Its stats are the creature's own: whoever changes them tells the creature's
/// StatController.
struct BattleCreatureCreateInfo {
    int CreatureIndex = 0;
    Shared<::StatData> StatData;
    Utility::Vector3 Position;
    int Tier = 0;
    bool IsBoss = false;
    bool IsElite = false;
    bool IsPlayer = false;
    int CreatureScaleR = 0;  // in thousandths of the table's size
    List<int> AddExtraSkill;
    /// Its death counts although it was summoned.
    bool CanSendServerSummonnee = false;

    static Shared<BattleCreatureCreateInfo> CreateInfo(int creatureIndex, bool isPlayer, int tier,
                                                       bool isElite, bool isBoss,
                                                       const Shared<CampCreatureInfoData>& infoData);
    static int64_t CalculateDecimal(int64_t stat, int64_t tierStat);

private:
    void ScaleByTier();
};

/// What a creature's kind says of it in battle.
struct BattleCreatureData {
    Shared<::CreatureData> CreatureData;

    void Init(const Shared<::CreatureData>& creatureData) { CreatureData = creatureData; }
    /// States of this type don't take hold.
    bool CanIgnoreState(const std::string& stateType) const;
};
