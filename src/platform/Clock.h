#pragma once
#include "core/base/DateTime.h"

/// The device's wall clock. Game time never reads it; see Time and Timer.
struct Clock {
    static DateTime local();
    static DateTime utc();
    /// Milliseconds of a clock that never jumps.
    static int64_t ms();

    /// For tests: the clock stands at this moment (UTC) and moves with the frames' real time.
    static void set(DateTime utc, TimeSpan localAhead = {});
};
