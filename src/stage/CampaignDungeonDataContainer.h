#pragma once
#include "core/base/Dictionary.h"

struct BattleDefineData;

/// One stage.
struct CampaignDungeonData {
    Shared<::BattleDefineData> BattleDefineData;
    int BossTacticIndex = 0;
};

/// The stage table.
class CampaignDungeonDataContainer {
public:
    Dictionary<std::pair<int, int>, Shared<CampaignDungeonData>> AddData();
};
