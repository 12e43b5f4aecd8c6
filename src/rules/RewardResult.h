#pragma once
#include <string>

#include "core/base/BigNumber.h"
#include "core/base/Enum.h"
#include "core/base/Shared.h"

/// What kind of thing a reward is. Tables hold the names, messages the numbers.
NAMED_ENUM(EItemCategory, None, Currency, Item, ItemGroup, PackageMail, SelectItem, PickUp, DailyReward,
           DailyRewardProduct, Exp, Gacha = 101, Free, Ad, RealMoney)

/// One reward: what, and how much. Currencies and experience outgrow an int and count in CountArr.
struct RewardResult {
    EItemCategory RewardType = EItemCategory::None;
    std::string RewardItem;
    int32_t Count = 0;
    BigNumber CountArr = NoAmount();
    int64_t ExpireTime = -1;  // in seconds on the server's clock; -1: never

    static Shared<RewardResult> Of(EItemCategory type, const std::string& code, int32_t count);
    RewardResult& InitRewardResult(EItemCategory type, const std::string& code, int32_t count);
    RewardResult& InitRewardResult(EItemCategory type, const std::string& code, const BigNumber& count);
    /// From a message's text: here the category alone decides how it counts.
    RewardResult& InitRewardResult(EItemCategory type, const std::string& code, const std::string& count);

    void AddCount(const RewardResult& other);
    void AddCount(int32_t count);
    void AddCount(const std::string& count);
    void AddCount(const BigNumber& count);
    void MultiplyCount(float factor);
    Shared<RewardResult> GetCopy() const { return make<RewardResult>(*this); }
    bool NeedUseArrData() const { return CountArr.groupCount() > 0; }

    /// "2|Weapon_1_1_1|1500"
    std::string GetSendServerForm() const;
    std::string GetSendServerCountString() const;

    void UpdateExpireTime(int64_t seconds) { ExpireTime = seconds; }
    /// In seconds; negative once it is over.
    int32_t RemainExpireTime() const;
    std::string GetRemainExpireTimeText() const;

private:
    static BigNumber NoAmount() { return BigNumber::fromGroups(nullptr, 0); }
    bool IsBig() const { return RewardType == EItemCategory::Currency || RewardItem == "Exp"; }
};
