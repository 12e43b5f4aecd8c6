/*
 * Declares the container of the stat levels, keyed by StatType.
 */
#pragma once
#include "core/base/Dictionary.h"

struct PlayerStatData;
// The fixed base type lets the enum be used here without its values.
enum class StatType : int32_t;

/// The hero's stat levels.
class PlayerStatDataContainer_2 {
public:
    Dictionary<StatType, Shared<PlayerStatData>> SetUpUserStatLevelData(
        const Dictionary<std::string, std::string>& userData);
    bool CheckCanLevelUpStat();
};
