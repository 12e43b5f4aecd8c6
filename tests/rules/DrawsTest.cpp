/*
 * Holds a generator to the standard Mersenne Twister and then checks the draws built on it. Both
 * FgRandom and RandomSource can feed Draws. How many raw numbers a draw takes matters as much as
 * its value, because two generators stay in step only while they take equally many.
 */
#include "rules/Draws.h"

#include <gtest/gtest.h>

#include <random>
#include <set>
#include <vector>

TEST(FgRandom, IsThePublishedGenerator) {
    for (const uint32_t seed : {0u, 5489u, 4'000'000'000u}) {
        FgRandom ours(seed);
        std::mt19937 standard(seed);
        for (int i = 0; i < 2000; ++i) ASSERT_EQ(ours.ExtractNumber(), standard());
    }
}

TEST(FgRandom, ReducesOneRawNumberForEachDraw) {
    FgRandom random(1), raw(1);
    // The span is 1000 - (-5) = 1005; the raw number modulo 1005 is added to the lower end, so
    // 1000 itself is never drawn.
    EXPECT_EQ(random.Nextlong(-5, 1000), -5 + int64_t(raw.ExtractNumber()) % 1005);
    EXPECT_EQ(random.NextInt(7), int(raw.ExtractNumber() % 7));
    EXPECT_EQ(random.NextFloat(2, 5), std::fmod(float(raw.ExtractNumber()), 3.0f) + 2);
    // Dividing 16 bits by 65535 rather than 65536 lets the result reach exactly 1.
    EXPECT_EQ(random.NextFloat(), float(raw.ExtractNumber() & 0xFFFF) / 65535);
    // An empty range takes none.
    EXPECT_EQ(random.Nextlong(4, 4), 4);
    EXPECT_EQ(random.NextInt(0), 0);
    // Still in step, which shows that the two empty ranges above took no raw number.
    EXPECT_EQ(random.ExtractNumber(), raw.ExtractNumber());
}

TEST(Draws, PickByWeight) {
    FgRandom random(3);
    Draws draws(random);
    std::set<int> picked;
    for (int i = 0; i < 100; ++i) picked.insert(draws.RandomRate(std::vector{0, 5, 0, 5}));
    EXPECT_EQ(picked, (std::set{1, 3}));
    // Without any weight the index is 0, even for an empty vector, so a caller must check before
    // using it as an index.
    EXPECT_EQ(draws.RandomRate(std::vector{0, 0}), 0);
    EXPECT_EQ(draws.RandomRate(std::vector<int>()), 0);
}

TEST(Draws, ReachBothEndsOfTheirRanges) {
    RandomSource source(3);
    Draws draws(source);
    std::set<int> range, steps, damage;
    float most = 0;
    int chances = 0;
    for (int i = 0; i < 4000; ++i) {
        range.insert(draws.RandomRange(1, 3));
        damage.insert(int(draws.RandomDamage(int64_t(5), int64_t(6))));
        const auto [value, step] = draws.RandomStep(0, 100, 4);
        // Four steps over 0 to 100 are 25 apart, and both ends count, which gives five possible
        // values.
        EXPECT_EQ(value, step * 25);
        steps.insert(step);
        most = std::max(most, draws.RandomRange(1.0f, 2.0f));
        chances += draws.Random1000(250);
        EXPECT_FALSE(draws.Random1000(0));
        EXPECT_TRUE(draws.Random1000(1000));
    }
    EXPECT_EQ(range, (std::set{1, 2, 3}));
    EXPECT_EQ(steps, (std::set{0, 1, 2, 3, 4}));
    EXPECT_TRUE(damage.contains(5) && damage.contains(6));
    // With floats the result goes beyond the second argument: (1, 2) yields more than 2.5 but at
    // most 3. The whole-number form stays within 1 to 3.
    EXPECT_GT(most, 2.5f);
    EXPECT_LE(most, 3);
    // 250 in 1000 over 4000 rounds gives about 1000 hits.
    EXPECT_NEAR(chances, 1000, 150);
}
