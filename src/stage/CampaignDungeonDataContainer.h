#pragma once
#include "core/base/Dictionary.h"

struct CampaignDungeonData;

/// The stage table.
class CampaignDungeonDataContainer {
public:
    Dictionary<std::pair<int, int>, Shared<CampaignDungeonData>> AddData();
};
