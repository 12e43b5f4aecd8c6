#pragma once
#include <string>

#include "core/base/BigNumber.h"
#include "core/base/Enum.h"
#include "core/base/List.h"

/// The battle passes; tables use these names.
NAMED_ENUM(BattlePassType, Null = -1, None, Growth, Growth2, Daily, Daily2, Event, New, New2, Event2,
           NewAttendance, Comeback)

/// One step of a pass.
struct BattlePassData {
    std::string PassType;

    BattlePassType EPassType();
    bool CheckPassCondition();
    bool CheckAlreadyGetFreeReward();
    bool CheckAlreadyGetPaidReward();
    bool HasPaidPass();
};

/// A step, and its neighbours.
struct BattlePassDictionaryData {
    Shared<BattlePassData> CurrentData;
};

struct BattlePassTypeData {
    std::string OpenType;  // "Open", "DelayClose", "Close"
};

/// What the player has of a pass.
struct BattlePassUserData {
    bool IsDailyReset = false;
    bool IsDelayClose = false;  // it has ended, and its progress stands still
    BigNumber StartValue;       // of the counter when the pass began
    std::string SaveCheckStartData;
    List<int> GetFreeIndex = New;
    List<int> GetPurchaseIndex = New;
    int EndTime = -1;
};
