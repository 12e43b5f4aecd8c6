#pragma once
#include <string>

#include "core/base/Enum.h"

/// The kinds of booster; the tables use these names.
NAMED_ENUM(BoosterType, None, BonusExp, BonusCurrency, RegenTime, BonusDrop, BonusItem, ApplySkill,
           BonusOffline)

/// A booster of the table, and for how long the player has it.
struct BoosterData {
    int ItemIndex = 0;

    bool IsActive() { return RemainExpireTime() > 0; }
    /// In seconds.
    int RemainExpireTime();
};
