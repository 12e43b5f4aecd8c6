/*
 * Turns remaining time into text for countdowns.
 */
#include "ui/UIHelper.h"

#include <cmath>

#include "core/base/Text.h"
#include "platform/Label.h"
#include "ui/LocalizationTextManager.h"

std::string UIHelper::GetRemainTimeForUITimer(int64_t remainTime) {
    // Dividing as float keeps the fraction for ceil: 65001 becomes 65.001, then 66, shown as "01 :
    // 06".
    const auto seconds = static_cast<int>(std::ceil(static_cast<float>(remainTime) / 1000));
    const auto twoDigits = [](int number) { return (number < 10 ? "0" : "") + toText(number); };
    // Minutes run on past an hour: 3600000 gives "60 : 00".
    return twoDigits(seconds / 60) + " : " + twoDigits(seconds % 60);
}

void UIHelper::ShowSecondsLeft(const Ref<Label>& label, float seconds) {
    const auto whole = static_cast<int>(std::ceil(seconds));
    LocalizationTextManager::instance->SetUpParameterOnLocalKey(label, toText(whole));
}
