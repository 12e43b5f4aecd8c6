/*
 * Moves the battle clock together with the idle time, and measures the span between two dates.
 */
#include "core/Timer.h"

#include "core/GameRoot.h"
#include "core/base/DateTime.h"

void Timer::Advance(int64_t advancedTimeMs) {
    _currentTimeMs += advancedTimeMs;
    IdleTime += advancedTimeMs;
    // Steps must land exactly on multiples of 60'000, as steps of 100 from 0 do.
    if (_currentTimeMs % 60'000 == 0) GameRoot::instance->AddPlayTime();
}

double Timer::TotalMin(DateTime beforeTime, DateTime afterTime) {
    return (afterTime - beforeTime).totalMinutes();
}
double Timer::TotalHour(DateTime beforeTime, DateTime afterTime) {
    return (afterTime - beforeTime).totalHours();
}
