/*
 * Keeps the distance between the server's clock and the device's, and translates times with it.
 * UpdateTimeDifference notes when it asked the server; CalculateDiffrence takes the answer and
 * stores the distance, its direction and the next daily reset. The translations and the weekly and
 * monthly resets read these shared values, so they mean something only after a first answer.
 */
#include "core/DateTimeCalculater.h"

#include "core/base/Text.h"
#include "net/ActionManager.h"
#include "platform/Clock.h"
#include "ui/LocalizationTextManager.h"

void DateTimeCalculater::UpdateTimeDifference() {
    // A second request would overwrite sendPastTime while the first answer is still on its way.
    // CalculateDiffrence opens the way again.
    if (OnUpdateTimeDiffrence) return;
    OnUpdateTimeDiffrence = true;
    sendPastTime = Clock::local();
    ActionManager::instance->PlayAction_GetServerTime();
}

void DateTimeCalculater::CalculateDiffrence(DateTime result) {
    const DateTime now = Clock::local();
    const bool isServerAhead = result >= now;
    const TimeSpan difference = isServerAhead ? result - now : now - result;
    const TimeSpan trip = now - sendPastTime;
    // The direction is kept apart from the seconds; the translations add or subtract by this flag.
    NeedAddTimeDifferenceForTranslateToServerTime = isServerAhead;
    TimeDifferenceSeconds = static_cast<int>(difference.ms / 1000 - trip.ms / 1000);

    constexpr int ResetHour = 15;
    // The reset is at 15:00 of the server's day. An answer of 14:59 leads to 15:00 today, one of
    // exactly 15:00 already to tomorrow.
    const DateTime day = result.hour() >= ResetHour ? result.date() + TimeSpan::days(1) : result.date();
    ServerResetTime = day + TimeSpan::hours(ResetHour);
    // Needs the flag and the seconds set above, since the translation reads both.
    DailyResetTime = TranslateFromServerTimeToClientTime(ServerResetTime);
    // Both times are the server's, so the device's clock plays no part. The added tenth of a
    // second puts the call just after the reset.
    DailyResetInvokeTime = static_cast<float>((ServerResetTime - result).totalSeconds() + 0.1);
    OnUpdateTimeDiffrence = false;
}

DateTime DateTimeCalculater::TranslateFromClientTimeToServerTime(DateTime clientTime) {
    const TimeSpan difference = TimeSpan::seconds(TimeDifferenceSeconds);
    return NeedAddTimeDifferenceForTranslateToServerTime ? clientTime + difference : clientTime - difference;
}
DateTime DateTimeCalculater::TranslateFromServerTimeToClientTime(DateTime serverTime) {
    const TimeSpan difference = TimeSpan::seconds(TimeDifferenceSeconds);
    return NeedAddTimeDifferenceForTranslateToServerTime ? serverTime - difference : serverTime + difference;
}

std::string DateTimeCalculater::NowTimeAtServer() {
    return toText(TranslateFromClientTimeToServerTime(Clock::local()), "yyyy-MM-ddTHH:mm:ssZ");
}

TimeSpan DateTimeCalculater::RemainTimeFromJavaScriptTime(const std::string& timeSpan) {
    const auto ms = parseLong(timeSpan);
    if (!ms) return TimeSpan::days(365);
    // Negative once the time has passed.
    return DateTime::fromUnixMs(*ms) - TranslateFromClientTimeToServerTime(Clock::local());
}
DateTime DateTimeCalculater::GetClientTimeFromJavaScriptTime(int64_t timeSpan) {
    return TranslateFromServerTimeToClientTime(DateTime::fromUnixSeconds(timeSpan));
}
int64_t DateTimeCalculater::GetJavaScriptTimeSpanFromDateTime(DateTime time) {
    return TranslateFromClientTimeToServerTime(time).unixSeconds();
}

DateTime DateTimeCalculater::GetNextReset_ForWeek() {
    const int day = static_cast<int>(DailyResetTime->weekday());
    // Leads to the weekday numbered 1: from 1 it adds 0 days, from 2 it adds 6, from 0 it adds 1.
    return DailyResetTime + TimeSpan::days((8 - day) % 7);
}
DateTime DateTimeCalculater::GetNextReset_ForMonth() {
    const DateTime reset = DailyResetTime;
    if (reset.day() == 1) return reset;
    // Goes back to the 1st before adding the month, so that a short month cannot get in the way:
    // 31 January becomes 1 January, then 1 February.
    return (reset - TimeSpan::days(reset.day() - 1)).addMonths(1);
}

std::string DateTimeCalculater::TimeSpanToStringByInGameRule(TimeSpan remainTime, int showCount,
                                                             bool noUseSeconds) {
    LocalizationTextManager& texts = *LocalizationTextManager::instance;
    std::string text;
    int level = 0;  // of the largest unit written: 3 for days, 0 while there is none
    const auto write = [&](int count, const char* key, int unit) {
        // A unit of zero is left out and does not count as the largest.
        if (count == 0) return;
        if (!text.empty()) text += " ";
        text += texts.GetStringWithLocalKey(key, toText(count));
        if (level == 0) level = unit;
    };
    write(remainTime.days(), "COMMON_TIME_DAYS", 3);
    if (level == 3 && showCount <= 1) return text;
    write(remainTime.hours(), "COMMON_TIME_HOURS", 2);
    // With showCount 2, a time of 1 day 2 hours 5 minutes stops here without the minutes, as 2 is
    // below level 3. A time of 2 hours 5 minutes has level 2 and goes on.
    if (showCount < level) return text;
    write(remainTime.minutes(), "COMMON_TIME_MINUTES", 1);
    if (level > 0 && noUseSeconds) return text;
    // Comes before the test of noUseSeconds, so that 0 seconds reads as expired and 40 seconds as
    // under one minute.
    if (remainTime.seconds() == 0)
        return level > 0 ? text : texts.GetStringWithLocalKey("COMMON_TIME_EXPIRE");
    if (noUseSeconds) return texts.GetStringWithLocalKey("COMMON_TIME_UNDER_ONE_MINUTE");
    write(remainTime.seconds(), "COMMON_TIME_SECONDES", 0);
    return text;
}
