#pragma once
#include "core/base/Dictionary.h"

struct BossHpBarData;
struct BossTacticData;

/// How bosses break and recover, and how their health is shown, by chapter and dungeon.
class BossTacticDataContainer {
public:
    Dictionary<int, Shared<BossTacticData>> AddData();
    Dictionary<std::pair<int, int>, Shared<BossHpBarData>> AddData2();
};
