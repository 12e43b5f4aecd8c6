#pragma once
#include <string>

#include "core/base/Enum.h"

class Shape;

/// The kinds of booster; the tables use these names.
NAMED_ENUM(BoosterType, None, BonusExp, BonusCurrency, RegenTime, BonusDrop, BonusItem, ApplySkill,
           BonusOffline)

/// A booster of the table, and for how long the player has it.
struct BoosterData {
    static constexpr int Unlimited = -1;

    int ItemIndex = 0;
    std::string Type;
    int Value = 0;                // in thousandths, on top of what there is anyway
    std::string Target = "None";  // an item's index or a currency
    int DurationTime = 0;         // minutes that each item adds, or Unlimited
    int64_t ExpireTime = 0;       // in seconds on the server's clock; 0: never owned, -1: for ever
    int64_t ReadyServer = 0;
    void describe(Shape& shape);

    BoosterType EType();
    bool IsActive() const { return RemainExpireTime() > 0; }
    bool IsActiveItem() const { return IsActive(); }
    /// In seconds; negative once it is over.
    int RemainExpireTime() const;

    /// "1767614400;0": when it ends, and ReadyServer.
    void UpdateDBData(const std::string& data);
    void AddExpireTimeFromAddItem(int count, bool alreadyAddServer);

private:
    BoosterType eType = BoosterType::None;
};
