#pragma once
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

/// A length of time in milliseconds.
struct TimeSpan {
    int64_t ms = 0;
    static constexpr TimeSpan days(double n) { return {static_cast<int64_t>(n * 86'400'000)}; }
    static constexpr TimeSpan hours(double n) { return {static_cast<int64_t>(n * 3'600'000)}; }
    static constexpr TimeSpan minutes(double n) { return {static_cast<int64_t>(n * 60'000)}; }
    static constexpr TimeSpan seconds(double n) { return {static_cast<int64_t>(n * 1'000)}; }

    double totalDays() const { return ms / 86'400'000.0; }
    double totalHours() const { return ms / 3'600'000.0; }
    double totalMinutes() const { return ms / 60'000.0; }
    double totalSeconds() const { return ms / 1'000.0; }
    // The parts of a clock face: 1 day 2:03:04.
    int days() const { return static_cast<int>(ms / 86'400'000); }
    int hours() const { return static_cast<int>(ms / 3'600'000 % 24); }
    int minutes() const { return static_cast<int>(ms / 60'000 % 60); }
    int seconds() const { return static_cast<int>(ms / 1'000 % 60); }

    friend TimeSpan operator+(TimeSpan a, TimeSpan b) { return {a.ms + b.ms}; }
    friend TimeSpan operator-(TimeSpan a, TimeSpan b) { return {a.ms - b.ms}; }
    TimeSpan operator-() const { return {-ms}; }
    friend auto operator<=>(TimeSpan, TimeSpan) = default;
};

enum class Weekday { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday };

/// A date and time of the calendar, in milliseconds. It knows no time zone: whoever makes one says in
/// which it counts.
class DateTime {
public:
    constexpr DateTime() = default;  // 1970-01-01
    /// Throws for a date that the calendar lacks.
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int ms = 0);
    static constexpr DateTime fromUnixMs(int64_t ms) {
        DateTime time;
        time._ms = ms;
        return time;
    }
    static constexpr DateTime fromUnixSeconds(int64_t s) { return fromUnixMs(s * 1000); }
    constexpr int64_t unixMs() const { return _ms; }
    int64_t unixSeconds() const;  // rounds down, also before 1970

    int year() const;
    int month() const;
    int day() const;
    int hour() const;
    int minute() const;
    int second() const;
    int millisecond() const;
    Weekday weekday() const;
    DateTime date() const;  // midnight of the same day

    DateTime addMonths(int months) const;  // the last day of the month where the day is missing
    friend DateTime operator+(DateTime a, TimeSpan b) { return fromUnixMs(a._ms + b.ms); }
    friend DateTime operator-(DateTime a, TimeSpan b) { return fromUnixMs(a._ms - b.ms); }
    friend TimeSpan operator-(DateTime a, DateTime b) { return {a._ms - b._ms}; }
    friend auto operator<=>(DateTime, DateTime) = default;

private:
    int64_t _ms = 0;
};

/// "2024-05-01", "2024-05-01 03:04", "2024/5/1 3:04:05", "2024-05-01T03:04:05.678Z", or none.
std::optional<DateTime> parseDate(std::string_view text);
/// With the letters yyyy, MM, dd, HH, mm, ss.
std::string toText(DateTime time, std::string_view format);
