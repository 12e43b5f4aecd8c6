#include "ui/UIHelper.h"

#include <cmath>

#include "core/base/Text.h"

std::string UIHelper::GetRemainTimeForUITimer(int64_t remainTime) {
    const auto seconds = static_cast<int>(std::ceil(static_cast<float>(remainTime) / 1000));
    const auto twoDigits = [](int number) { return (number < 10 ? "0" : "") + toText(number); };
    return twoDigits(seconds / 60) + " : " + twoDigits(seconds % 60);
}
