/*
 * Checks the conversion between device and server time, the daily, weekly and monthly resets that
 * follow from it, and the text for remaining times. The measured difference and the reset times
 * are static, so each call of measure replaces what the one before it left.
 */
#include "core/DateTimeCalculater.h"

#include "../TablesTest.h"
#include "platform/Language.h"
#include "ui/LocalizationTextManager.h"

namespace {
class DateTimeCalculaterTest : public TablesTest {
protected:
    using Dates = DateTimeCalculater;

    /// The server answers after so many seconds, when the device reads `now`.
    static void measure(DateTime now, DateTime server, double trip = 0) {
        Clock::set(now - TimeSpan::seconds(trip));
        Dates::UpdateTimeDifference();
        Clock::set(now);
        Dates::CalculateDiffrence(server);
    }
};
}  // namespace

TEST_F(DateTimeCalculaterTest, ComparesTheClocks) {
    // The server's 30 seconds lead less the 2 seconds of the trip leaves a difference of 28. The
    // daily reset is at 15:00 server time, which is already past, so it falls on the next day, at
    // 14:59:32 on the device.
    measure({2024, 3, 5, 16, 20, 0}, {2024, 3, 5, 16, 20, 30}, 2);
    const DateTime device(2024, 3, 5, 17, 0, 0), server(2024, 3, 5, 17, 0, 28);
    EXPECT_EQ(Dates::TranslateFromClientTimeToServerTime(device), server);
    EXPECT_EQ(Dates::TranslateFromServerTimeToClientTime(server), device);
    EXPECT_EQ(Dates::ServerResetTime, DateTime(2024, 3, 6, 15));
    EXPECT_EQ(Dates::DailyResetTime, DateTime(2024, 3, 6, 14, 59, 32));
    EXPECT_FLOAT_EQ(Dates::DailyResetInvokeTime, 81'570.1f);
    EXPECT_EQ(Dates::NowTimeAtServer(), "2024-03-05T16:20:28Z");

    EXPECT_EQ(Dates::GetClientTimeFromJavaScriptTime(server.unixSeconds()), device);
    EXPECT_EQ(Dates::GetJavaScriptTimeSpanFromDateTime(device), server.unixSeconds());
    // This one takes milliseconds as text, while the two above work in seconds. The server's clock
    // now stands at 16:20:28, 40 minutes before the given time, and unreadable text counts as a
    // year away.
    EXPECT_EQ(Dates::RemainTimeFromJavaScriptTime(toText(server.unixMs())), TimeSpan::minutes(40));
    EXPECT_EQ(Dates::RemainTimeFromJavaScriptTime("soon"), TimeSpan::days(365));

    // Here the device is a minute ahead, so the difference is negative. 09:10 is before the reset,
    // which therefore falls on the same day, while exactly 15:00 below already belongs to the
    // next.
    measure({2024, 3, 5, 9, 11, 11}, {2024, 3, 5, 9, 10, 11});
    EXPECT_EQ(Dates::TranslateFromServerTimeToClientTime(device), DateTime(2024, 3, 5, 17, 1));
    EXPECT_EQ(Dates::ServerResetTime, DateTime(2024, 3, 5, 15));
    measure({2024, 3, 5, 15}, {2024, 3, 5, 15});
    EXPECT_EQ(Dates::ServerResetTime, DateTime(2024, 3, 6, 15));
}

TEST_F(DateTimeCalculaterTest, WeeksBeginOnMondaysAndMonthsOnTheFirst) {
    // The weekly column counts days from the start of January and may run past its end: 36 is
    // Monday, February 5. A reset that already falls on a Monday or on the first stays where it
    // is.
    const struct {
        int day, weekly, monthlyMonth;
    } cases[] = {{1, 1, 1}, {2, 8, 2}, {6, 8, 2}, {7, 8, 2}, {31, 36, 2}};  // the first was a Monday
    for (const auto& [day, weekly, month] : cases) {
        Dates::DailyResetTime = DateTime(2024, 1, day, 15);
        EXPECT_EQ(Dates::GetNextReset_ForWeek(), DateTime(2024, 1, 1, 15) + TimeSpan::days(weekly - 1))
            << day;
        EXPECT_EQ(Dates::GetNextReset_ForMonth(), DateTime(2024, month, 1, 15)) << day;
    }
}

TEST_F(DateTimeCalculaterTest, WritesRemainingTimes) {
    LocalizationTextManager::instance->SelectCountry = Language::English;
    // The texts are read again so that they match the language just chosen.
    GameRoot::instance->ReadLocalData(false);
    const TimeSpan all = TimeSpan::days(1) + TimeSpan::hours(2) + TimeSpan::minutes(3) + TimeSpan::seconds(4);
    // Seconds do not use up showCount and follow once the minutes are shown: 2 gives "2h 3m 4s",
    // but with a day in front it stops at "1d 2h". Parts that are zero are left out.
    const struct {
        TimeSpan time;
        int showCount;
        bool noUseSeconds;
        const char* text;
    } cases[] = {{all, 1, false, "1d"},
                 {all, 2, false, "1d 2h"},
                 {all, 3, true, "1d 2h 3m"},
                 {all, 3, false, "1d 2h 3m 4s"},
                 {TimeSpan::hours(2), 3, false, "2h"},
                 {all - TimeSpan::days(1), 1, false, "2h"},
                 {all - TimeSpan::days(1), 2, false, "2h 3m 4s"},
                 {TimeSpan::seconds(45), 1, false, "45s"},
                 {TimeSpan::seconds(45), 1, true, "Less than 1m"},
                 {{}, 3, true, "Expired"}};
    for (const auto& [time, showCount, noUseSeconds, text] : cases) {
        EXPECT_EQ(Dates::TimeSpanToStringByInGameRule(time, showCount, noUseSeconds), text);
    }
}
