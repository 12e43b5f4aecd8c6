#include "core/base/DateTime.h"

#include <chrono>

#include "core/base/Failure.h"

using namespace std::chrono;

namespace {
year_month_day dateOf(int64_t ms) {
    return year_month_day(floor<days>(sys_time<milliseconds>(milliseconds(ms))));
}
int64_t msOfDay(int64_t ms) {
    const int64_t day = 86'400'000;
    return ((ms % day) + day) % day;
}
std::optional<DateTime> dateTime(int y, int m, int d, int hour, int minute, int second, int ms) {
    // The calendar's own types would cut larger numbers to their lowest bits.
    if (y < 1 || y > 9999 || m < 1 || m > 12 || d < 1 || d > 31) return {};
    const year_month_day date{year(y), month(m), day(d)};
    if (!date.ok() || hour < 0 || hour > 23 || minute < 0 || minute > 59 || second < 0 || second > 59)
        return {};
    const auto days = sys_days(date).time_since_epoch();
    return DateTime::fromUnixMs(duration_cast<milliseconds>(days).count() + hour * 3'600'000LL +
                                minute * 60'000LL + second * 1000LL + ms);
}
}  // namespace

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, int ms) {
    const auto made = dateTime(year, month, day, hour, minute, second, ms);
    if (!made)
        fail("no such date: " + std::to_string(year) + "-" + std::to_string(month) + "-" +
             std::to_string(day));
    *this = *made;
}

int64_t DateTime::unixSeconds() const {
    return floor<seconds>(milliseconds(_ms)).count();
}
int DateTime::year() const {
    return static_cast<int>(dateOf(_ms).year());
}
int DateTime::month() const {
    return static_cast<int>(static_cast<unsigned>(dateOf(_ms).month()));
}
int DateTime::day() const {
    return static_cast<int>(static_cast<unsigned>(dateOf(_ms).day()));
}
int DateTime::hour() const {
    return static_cast<int>(msOfDay(_ms) / 3'600'000);
}
int DateTime::minute() const {
    return static_cast<int>(msOfDay(_ms) / 60'000 % 60);
}
int DateTime::second() const {
    return static_cast<int>(msOfDay(_ms) / 1000 % 60);
}
int DateTime::millisecond() const {
    return static_cast<int>(msOfDay(_ms) % 1000);
}
Weekday DateTime::weekday() const {
    return static_cast<Weekday>(std::chrono::weekday(sys_days(dateOf(_ms))).c_encoding());
}
DateTime DateTime::date() const {
    return fromUnixMs(_ms - msOfDay(_ms));
}
DateTime DateTime::addMonths(int count) const {
    year_month_day date = dateOf(_ms) + months(count);
    if (!date.ok()) date = date.year() / date.month() / last;
    return fromUnixMs(duration_cast<milliseconds>(sys_days(date).time_since_epoch()).count() + msOfDay(_ms));
}

std::optional<DateTime> parseDate(std::string_view text) {
    // Numbers with one separator each; the time may be missing from any point on.
    int parts[7] = {0, 0, 0, 0, 0, 0, 0};
    int count = 0;
    size_t at = 0;
    while (at < text.size() && text[at] == ' ') ++at;
    while (at < text.size() && count < 7) {
        size_t digits = 0;
        int value = 0;
        while (at < text.size() && text[at] >= '0' && text[at] <= '9' && digits < 9) {
            value = value * 10 + (text[at++] - '0');
            ++digits;
        }
        if (!digits) return {};
        if (count == 6) {
            for (; digits < 3; ++digits) value *= 10;
            for (; digits > 3; --digits) value /= 10;
        }
        parts[count++] = value;
        if (at == text.size()) break;
        const char separator = text[at++];
        const std::string_view allowed = count < 3 ? "-/." : count == 3 ? " T" : count < 6 ? ":" : ".Z";
        if (separator == 'Z' && at == text.size()) break;
        if (allowed.find(separator) == std::string_view::npos) return {};
        if (count == 3) {
            while (at < text.size() && text[at] == ' ') ++at;
        }
    }
    if (count < 3 || (at < text.size() && text.substr(at) != "Z")) return {};
    return dateTime(parts[0], parts[1], parts[2], parts[3], parts[4], parts[5], parts[6]);
}

std::string toText(DateTime time, std::string_view format) {
    const std::pair<std::string_view, int> letters[] = {{"yyyy", time.year()}, {"MM", time.month()},
                                                        {"dd", time.day()},    {"HH", time.hour()},
                                                        {"mm", time.minute()}, {"ss", time.second()}};
    std::string text;
    while (!format.empty()) {
        size_t used = 0;
        for (const auto& [letter, value] : letters) {
            if (!format.starts_with(letter)) continue;
            const std::string digits = std::to_string(value);
            if (digits.size() < letter.size()) text.append(letter.size() - digits.size(), '0');
            text += digits;
            used = letter.size();
            break;
        }
        if (!used) text += format[used++];
        format.remove_prefix(used);
    }
    return text;
}
