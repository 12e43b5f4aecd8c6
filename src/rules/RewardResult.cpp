/*
 * Builds reward results, adds amounts to them and writes them as text for the server. An amount
 * lives either in the 32-bit Count or in the BigNumber CountArr, and IsBig picks the field both
 * when setting and when adding.
 */
#include "rules/RewardResult.h"

#include "core/base/Text.h"

Shared<RewardResult> RewardResult::Of(EItemCategory type, const std::string& code, int32_t count) {
    Shared<RewardResult> made = New;
    made->InitRewardResult(type, code, count);
    return made;
}

RewardResult& RewardResult::InitRewardResult(EItemCategory type, const std::string& code, int32_t count) {
    RewardType = type;
    RewardItem = code;
    // IsBig takes no arguments, so type and code are stored before it is asked.
    if (IsBig()) {
        CountArr = count;
    } else {
        Count = count;
    }
    return *this;
}

RewardResult& RewardResult::InitRewardResult(EItemCategory type, const std::string& code,
                                             const BigNumber& count) {
    RewardType = type;
    RewardItem = code;
    if (IsBig()) {
        CountArr = count;
    } else {
        // A result that is not big takes over only group 0 of the number.
        Count = count.group(0);
    }
    return *this;
}

void RewardResult::AddCount(const RewardResult& other) {
    // This object's IsBig also decides which field of the other is read, so both results must keep
    // their amount in the same field.
    IsBig() ? AddCount(other.CountArr) : AddCount(other.Count);
}
void RewardResult::AddCount(int32_t count) {
    if (IsBig()) {
        CountArr = CountArr + count;
    } else {
        Count += count;
    }
}
void RewardResult::AddCount(const BigNumber& count) {
    if (IsBig()) {
        CountArr = CountArr + count;
    } else {
        Count += count.group(0);
    }
}

std::string RewardResult::GetSendServerCountString() const {
    return NeedUseArrData() ? CountArr.toText() : toText(Count);
}
std::string RewardResult::GetSendServerForm() const {
    // Type number 3, code Weapon_1_1_1 and count 2 give "3|Weapon_1_1_1|2".
    return toText(numberOf(RewardType)) + "|" + RewardItem + "|" + GetSendServerCountString();
}
