// What a reward result needs of the game's number texts and clock.
#include "rules/RewardResult.h"

#include "core/DateTimeCalculater.h"
#include "core/NumberCalculator.h"
#include "core/base/Numbers.h"
#include "platform/Clock.h"
#include "ui/LocalizationTextManager.h"

RewardResult& RewardResult::InitRewardResult(EItemCategory type, const std::string& code,
                                             const std::string& count) {
    RewardType = type;
    RewardItem = code;
    // Currency and experience are kept in CountArr, everything else in Count, and the field not
    // chosen is left alone. A text that can't be parsed gives a Count of 0, while an empty one
    // leaves CountArr as it was.
    if (type != EItemCategory::Currency && type != EItemCategory::Exp) {
        Count = parseInt(count).value_or(0);
    } else if (!count.empty()) {
        CountArr = NumberCalculator::StringNumberToInt(count);
    }
    return *this;
}

void RewardResult::AddCount(const std::string& count) {
    if (!IsBig()) {
        // A text that can't be parsed adds nothing.
        Count += parseInt(count).value_or(0);
    } else if (!count.empty()) {
        CountArr = CountArr + NumberCalculator::StringNumberToInt(count);
    }
}

void RewardResult::MultiplyCount(float factor) {
    if (IsBig()) {
        CountArr = NumberCalculator::MultiplyNumberUsingIntArray(CountArr, factor);
    } else {
        // The product is formed in float and made whole again by toInt, so a Count of 10 with a
        // factor of 1.5 becomes 15.
        Count = toInt(static_cast<float>(Count) * factor);
    }
}

int32_t RewardResult::RemainExpireTime() const {
    // ExpireTime is converted first so that it can be set against the local clock. The difference
    // turns negative once that time has passed.
    const TimeSpan rest = DateTimeCalculater::GetClientTimeFromJavaScriptTime(ExpireTime) - Clock::local();
    return toInt(rest.totalSeconds());
}

std::string RewardResult::GetRemainExpireTimeText() const {
    const TimeSpan rest = DateTimeCalculater::GetClientTimeFromJavaScriptTime(ExpireTime) - Clock::local();
    return LocalizationTextManager::instance->GetStringWithLocalKey(
        "REMAIN_TIME_SHORT_H_M", List<std::string>{toText(rest.hours()), toText(rest.minutes())});
}
