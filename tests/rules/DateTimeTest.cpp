/*
 * Reads, splits, shifts and formats calendar moments, and refuses texts that are incomplete, out
 * of range or followed by other characters.
 */
#include "core/base/DateTime.h"

#include <gtest/gtest.h>

TEST(DateTime, ReadsTheFormsThatTablesAndServersWrite) {
    const DateTime moment(2024, 5, 1, 3, 4, 5, 678);
    EXPECT_EQ(parseDate("2024-05-01T03:04:05.678Z"), moment);
    EXPECT_EQ(parseDate("2024/5/1 3:04"), DateTime(2024, 5, 1, 3, 4));
    EXPECT_EQ(parseDate("2024-02-29"), DateTime(2024, 2, 29));
    // 257 is 256 + 1 and 67560 is 65536 + 2024, so a part cut to 8 or 16 bits before its range
    // check would pass as a valid date.
    for (const char* wrong : {"", "2023-02-29", "2024-05", "2024-05-01x", "2024-05-01 25:00", "tomorrow",
                              "2024-257-01", "2024-05-257", "67560-05-01"}) {
        EXPECT_FALSE(parseDate(wrong)) << wrong;
    }
}

TEST(DateTime, CalendarPartsHoldBeforeAndAfter1970) {
    const DateTime old(1969, 12, 31, 23, 59, 58);
    // Two seconds before the epoch: division that cuts toward zero would give the wrong day and
    // hour here.
    EXPECT_EQ(old.unixSeconds(), -2);
    EXPECT_EQ(old.hour(), 23);
    EXPECT_EQ(old.day(), 31);
    EXPECT_EQ(DateTime(2026, 12, 22).weekday(), Weekday::Tuesday);
    // February 2024 has no 31st, so the day is held at 29 while the hour stays.
    EXPECT_EQ(DateTime(2024, 1, 31, 5).addMonths(1), DateTime(2024, 2, 29, 5));
    EXPECT_EQ(toText(DateTime(2024, 5, 1, 3, 4, 5), "yyyy-MM-dd HH:mm:ss"), "2024-05-01 03:04:05");
}
