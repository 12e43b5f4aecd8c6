#pragma once
#include <cstdint>
#include <string>

#include "core/base/Ref.h"

class Label;

/// What many screens need.
struct UIHelper {
    /// "01 : 05", the milliseconds taken up to whole seconds.
    static std::string GetRemainTimeForUITimer(int64_t remainTime);
    /// A countdown: the label's own text with the seconds, taken up to whole ones.
    static void ShowSecondsLeft(const Ref<Label>& label, float seconds);
};
