#pragma once
#include "core/base/Dictionary.h"

struct CalculateBattleScoreData;

/// How the battle score is computed.
class CalculateBattleScoreDataContainer {
public:
    Dictionary<int, Shared<CalculateBattleScoreData>> AddData();
};
