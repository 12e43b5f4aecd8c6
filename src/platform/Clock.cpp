/*
 * Gives the device's time, or a set one that moves on with Time::nowReal(). Once set() was called,
 * utc(), local() and ms() all leave the system's clocks alone.
 */
#include "platform/Clock.h"

#include <chrono>
#include <ctime>

#include "core/base/Static.h"
#include "platform/Runtime.h"

namespace {
struct SetClock {
    DateTime utc;
    TimeSpan localAhead;
    double setAt;
};
Static<std::optional<SetClock>> setClock;
}  // namespace

DateTime Clock::utc() {
    // Set when nowReal() was 12 and asked at 15.5, it is 3.5 seconds past the set moment.
    if (const auto& set = *setClock) return set->utc + TimeSpan::seconds(Time::nowReal() - set->setAt);
    const auto now = std::chrono::system_clock::now().time_since_epoch();
    return DateTime::fromUnixMs(std::chrono::duration_cast<std::chrono::milliseconds>(now).count());
}

DateTime Clock::local() {
    const DateTime now = utc();
    if (const auto& set = *setClock) return now + set->localAhead;
    const std::time_t seconds = now.unixSeconds();
    std::tm parts{};
    localtime_r(&seconds, &parts);
    // The offset that holds at this very moment, daylight saving included.
    return now + TimeSpan::seconds(static_cast<double>(parts.tm_gmtoff));
}

int64_t Clock::ms() {
    // The zero point differs between both branches, so only differences mean something.
    if (*setClock) return static_cast<int64_t>(Time::nowReal() * 1000);
    const auto now = std::chrono::steady_clock::now().time_since_epoch();
    return std::chrono::duration_cast<std::chrono::milliseconds>(now).count();
}

void Clock::set(DateTime utc, TimeSpan localAhead) {
    *setClock = SetClock{utc, localAhead, Time::nowReal()};
}
