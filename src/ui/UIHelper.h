#pragma once
#include <cstdint>
#include <string>

/// What many screens need.
struct UIHelper {
    /// "01 : 05", the milliseconds taken up to whole seconds.
    static std::string GetRemainTimeForUITimer(int64_t remainTime);
};
