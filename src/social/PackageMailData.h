#pragma once
#include <string>

#include "core/base/BigNumber.h"
#include "rules/RewardResult.h"

/// A package that arrives as mail.
struct PackageMailData {
    std::string NextMailCode;  // the mail that follows it; empty: none
};

/// One reward of a package mail.
struct MailRewardData {
    EItemCategory Type = EItemCategory::None;
    std::string Code;
    int Count = 0;
    BigNumber CountArr;
    bool NeedUseArray() const { return Type == EItemCategory::Currency; }
};
