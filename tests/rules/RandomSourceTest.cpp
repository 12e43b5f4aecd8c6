/*
 * Draws seeded numbers and checks the limits of their ranges and that equal seeds repeat.
 */
#include "core/base/RandomSource.h"

#include <gtest/gtest.h>

#include <set>

TEST(RandomSource, DrawsEveryNumberOfTheRangeAndNoOther) {
    RandomSource random(1);
    std::set<int> drawn;
    for (int i = 0; i < 200; ++i) drawn.insert(random.whole(-2, 2));
    // The upper end 2 is left out; an empty or reversed range gives its first argument.
    EXPECT_EQ(drawn, (std::set{-2, -1, 0, 1}));
    EXPECT_EQ(random.whole(5, 5), 5);
    EXPECT_EQ(random.whole(5, 1), 5);
    for (int i = 0; i < 200; ++i) {
        // This span does not fit a signed 32-bit difference.
        random.whole(INT32_MIN, INT32_MAX);
        const float x = random.real(-1, 3);
        ASSERT_TRUE(x >= -1 && x <= 3);
    }
}

TEST(RandomSource, RepeatsFromASeed) {
    RandomSource a(42), b(1);
    b.seed(42);
    for (int i = 0; i < 10; ++i) EXPECT_EQ(a.whole(0, 1'000'000), b.whole(0, 1'000'000));
}
