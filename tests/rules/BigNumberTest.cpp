/*
 * Tests the arithmetic of numbers kept in groups of nine decimal digits, lowest group first, at
 * their limits and against int64_t.
 */
#include "core/base/BigNumber.h"

#include <gtest/gtest.h>

#include "core/base/Failure.h"
#include "core/base/RandomSource.h"

TEST(BigNumber, CarriesAndBorrowsBetweenGroups) {
    const BigNumber all = BigNumber(999'999'999);
    EXPECT_EQ(all + 1, BigNumber::fromGroups({0, 1}));
    // The borrow runs through two groups, and the emptied top group disappears.
    EXPECT_EQ(BigNumber::fromGroups({0, 0, 1}) - 1, BigNumber::fromGroups({999'999'999, 999'999'999}));
    EXPECT_EQ(BigNumber(5) - 5, BigNumber());
    // There are no negative results: a difference below zero ends at 0.
    EXPECT_EQ(BigNumber(5) - 6, 0);
    EXPECT_EQ(BigNumber::fromGroups({7, 0, 0}), 7);
    EXPECT_EQ(BigNumber(INT64_MAX).toText(), "9223372036854775807");
    EXPECT_EQ(BigNumber::fromGroups({3, 2, 1}).toText(), "1000000002000000003");
    EXPECT_EQ(BigNumber(3).shifted(2), BigNumber::fromGroups({0, 0, 3}));
}

TEST(BigNumber, EmptyIsBelowZeroButAddsAsZero) {
    const BigNumber empty = BigNumber::fromGroups({});
    EXPECT_EQ(empty.toText(), "");
    EXPECT_LT(empty, BigNumber(0));
    EXPECT_EQ(empty + empty, 0);
    EXPECT_EQ(BigNumber(3) - empty, 3);
}

TEST(BigNumber, FailsRatherThanLosingDigits) {
    // Fills the highest group allowed, so that a carry or one more shift would need a group too
    // many.
    const BigNumber largest = BigNumber(999'999'999).shifted(BigNumber::MostGroups - 1);
    EXPECT_THROW(largest + largest, Failure);
    EXPECT_THROW(largest.shifted(1), Failure);
    EXPECT_THROW(BigNumber(-1), Failure);
    EXPECT_THROW(BigNumber::fromGroups({BigNumber::GroupSize}), Failure);
}

TEST(BigNumber, AgreesWithWholeNumbers) {
    RandomSource random(5);
    const auto any = [&random] {
        // At most about 4.3e18, so even the sum of two still fits into int64_t, whose limit is
        // about 9.2e18.
        return int64_t(random.whole(0, INT32_MAX)) * random.whole(0, 2'000'000'000);
    };
    for (int i = 0; i < 2000; ++i) {
        const int64_t a = any(), b = any();
        ASSERT_EQ(BigNumber(a) + b, a + b);
        ASSERT_EQ(BigNumber(a) - b, std::max<int64_t>(a - b, 0));
        ASSERT_EQ(BigNumber(a) < b, a < b);
    }
}
