#pragma once
#include <optional>

#include "core/base/BigNumber.h"
#include "core/base/Dictionary.h"

struct BattleDefineData;
class Shape;

/// One stage: a battle of any mode. Lengths are in units, times in milliseconds.
struct CampaignDungeonData {
    int ChapterIndex = 0;
    int DungeonIndex = 0;
    std::string BattleType;
    std::string BattleDefineCode;  // unknown: "Campaign"
    int BossTacticIndex = 0;
    std::string BattleFieldMap;
    std::string BattleFieldEffect;
    std::string BattleFieldCameraFilter;
    List<int> FieldMapSize = New;  // half of it
    List<float> FieldMapScale = New;
    List<float> PlayerMoveBoundary = New;
    float MaxZoomOutRatio = 0;
    bool ZoomDefault = false;
    List<float> PlayerSpawnPosition = New;  // none: the origin
    std::string Bgm;
    std::string CampPositionType;
    int CampPositionIndex = 0;  // 0: the first row
    std::string RespawnType;
    std::optional<List<int>> CampIndex;  // none: nobody has filled the stage
    List<int> CampCount = New;           // copies of the camp at the same place in CampIndex
    // What kills and the clear pay.
    int RewardIndex = 0;
    int EliteRewardIndex = 0;
    int BossRewardIndex = 0;
    int ClearRewardIndex = 0;
    std::string Gold;
    std::string Exp;
    void describe(Shape& shape);

    /// Its rules; set when the stage starts.
    Shared<::BattleDefineData> BattleDefineData;

    const BigNumber& IntGold() const;
    const BigNumber& IntExp() const;

private:
    mutable std::optional<BigNumber> _intGold, _intExp;
};

/// The stage table.
class CampaignDungeonDataContainer {
public:
    Dictionary<std::pair<int, int>, Shared<CampaignDungeonData>> AddData();
};
