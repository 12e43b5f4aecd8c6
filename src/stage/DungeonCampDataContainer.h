#pragma once
#include "core/base/Dictionary.h"

class Shape;

/// One kind of monster of a camp.
struct CampCreatureInfoData {
    int Index = 0;
    int CreatureIndex = 0;
    int CreatureCount = 0;
    int CreatureTier = 0;
    int CreatureForcedSight = 0;
    float CreatureScale = 0;             // in thousandths; 0: as it is drawn
    List<int> CreatureExtraSkill = New;  // passive ones
    bool IsElite = false;
    bool IsBoss = false;
    int ForcedRewardIndex = 0;            // in place of the stage's
    bool CanSendServerSummonnee = false;  // its death counts although it was summoned
    void describe(Shape& shape);

    Shared<CampCreatureInfoData> GetCopy() const { return make<CampCreatureInfoData>(*this); }
};

/// One kind of camp.
struct DungeonCampData {
    int CampIndex = 0;
    std::string CampType;
    int SpreadRadius = 0;           // in hundredths of a unit
    bool SpreadByDistance = false;  // wider the further it lies from the hero's start
    int RespawnTime = 0;            // ms
    List<int> FirstDelay = New;     // ms, least and most; two values hold the camp back at first
    List<float> ForcedCampPosition = New;
    List<int> DungeonCreatureInfoIndex = New;
    void describe(Shape& shape);

    List<Shared<CampCreatureInfoData>> CreatureInfoData;  // of these indexes; none without a list

    bool IsDelayed() const { return FirstDelay.count() >= 2; }
};

/// The camps and their monsters.
class DungeonCampDataContainer {
public:
    Dictionary<int, Shared<DungeonCampData>> AddData();
    Dictionary<int, Shared<CampCreatureInfoData>> AddCreatureData();
};
