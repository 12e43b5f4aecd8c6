#pragma once
#include <cstdint>

#include "core/base/Enum.h"

/// After what time quests begin anew.
NAMED_ENUM(EResetType, Null = -1, None, Daily, Weekly, Monthly)

/// A quest of the table, and how far the player has come.
struct QuestData {
    int ConditionValue = 0;
    int64_t StartValue = 0;
    bool GetReward = false;

    int64_t GetNowCondition();
};
