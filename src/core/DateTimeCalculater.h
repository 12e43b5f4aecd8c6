#pragma once
#include "core/base/DateTime.h"
#include "core/base/Static.h"

/// What expires or resets does so on the game server's clock. This keeps the difference to the device's
/// clock, and writes remaining times for the player.
class DateTimeCalculater {
public:
    /// The server is at or ahead of the device.
    static inline Static<bool> NeedAddTimeDifferenceForTranslateToServerTime = false;
    static inline Static<int> TimeDifferenceSeconds = 0;
    /// The next daily reset, on the device's clock and on the server's.
    static inline Static<DateTime> DailyResetTime;
    static inline Static<DateTime> ServerResetTime;
    static inline Static<float> DailyResetInvokeTime = 0.0f;
    /// A measurement waits for the server's answer; no other begins meanwhile.
    static inline Static<bool> OnUpdateTimeDiffrence = false;
    static constexpr int OneDaySecond = 86'400;

    static void UpdateTimeDifference();
    /// Takes the server's answer to the measurement.
    static void CalculateDiffrence(DateTime result);

    static DateTime TranslateFromClientTimeToServerTime(DateTime clientTime);
    static DateTime TranslateFromServerTimeToClientTime(DateTime serverTime);
    static std::string NowTimeAtServer();

    /// From milliseconds since 1970 on the server's clock; what is no number is a year away.
    static TimeSpan RemainTimeFromJavaScriptTime(const std::string& timeSpan);
    // These two count in seconds.
    static DateTime GetClientTimeFromJavaScriptTime(int64_t timeSpan);
    static int64_t GetJavaScriptTimeSpanFromDateTime(DateTime time);
    static int GetSecondsByDay(int day) { return day * OneDaySecond; }

    static DateTime GetNextReset_ForWeek();
    static DateTime GetNextReset_ForMonth();

    /// "1 day 2 hours": the largest units first, about as many as asked for.
    static std::string TimeSpanToStringByInGameRule(TimeSpan remainTime, int showCount, bool noUseSeconds);

private:
    static inline Static<DateTime> sendPastTime;
};
