/*
 * Pins down a decimal number by the text it writes, so that scale and trailing zeros are compared
 * along with the value. Literals enter through a small parsing helper, pass through arithmetic,
 * rounding or conversion, and come back as text. Results that fit are exact; those that do not are
 * rounded half to even or throw Failure. A seeded random run then compares the arithmetic with
 * that of 64-bit integers.
 */
#include "core/base/Decimal.h"

#include <gtest/gtest.h>

#include "core/base/Failure.h"
#include "core/base/RandomSource.h"

namespace {
Decimal d(const char* text) {
    return Decimal::parse(text);
}
// 2^96 - 1, the largest magnitude accepted: the same text ending in 6 is refused below.
const char* const Most = "79228162514264337593543950335";
}  // namespace

TEST(Decimal, TextsKeepTheirScale) {
    for (const char* text : {"0", "1.10", "-0.001", "0.0000000000000000000000000001", "-5", Most}) {
        EXPECT_EQ(d(text).toText(), text);
    }
    EXPECT_EQ(d(" +007.50 ").toText(), "7.50");
    EXPECT_EQ(d("-0").toText(), "0");
    for (const char* wrong : {"", "-", ".", "1e3", "1.2.3", "1 2", "79228162514264337593543950336"}) {
        EXPECT_THROW(d(wrong), Failure) << wrong;
    }
}

TEST(Decimal, FloatsEnterWithTheirSignificantDigits) {
    EXPECT_EQ(Decimal(1.1f).toText(), "1.1");
    // A float brings seven significant digits, so 1234567.9f becomes 1234568; a double brings
    // more, yet few enough that 0.1 + 0.2 gives 0.3.
    EXPECT_EQ(Decimal(1234567.9f).toText(), "1234568");
    EXPECT_EQ(Decimal(2e10f).toText(), "20000000000");
    EXPECT_EQ(Decimal(0.1 + 0.2).toText(), "0.3");
    // Too small for 28 decimals, so it becomes zero, and zero is written without a sign.
    EXPECT_EQ(Decimal(-1e-30).toText(), "0");
    EXPECT_EQ(Decimal(INT64_MIN).toText(), "-9223372036854775808");
    EXPECT_THROW(Decimal(1e29), Failure);
    EXPECT_THROW(Decimal(std::nan("")), Failure);
}

TEST(Decimal, WorksExactlyWhileItHasRoom) {
    // A sum keeps the longer scale (two decimals here) and a product adds the scales: 2 + 1 gives
    // the three decimals of -0.600.
    EXPECT_EQ((d("1.10") + d("2.9")).toText(), "4.00");
    EXPECT_EQ((d("1.5") - d("2.25")).toText(), "-0.75");
    EXPECT_EQ((d("-1.20") * d("0.5")).toText(), "-0.600");
    EXPECT_EQ((d("10") / d("4")).toText(), "2.5");
    EXPECT_EQ((d("1.0") / d("1")).toText(), "1.0");
    EXPECT_EQ((d("1") / d("0.001")).toText(), "1000");
    EXPECT_TRUE(d("1.0") == d("1") && d("-2") < d("-1.9") && d("0.1") > d("0.09"));
    EXPECT_THROW(d("1") / d("0"), Failure);
    EXPECT_THROW(d(Most) + d("1"), Failure);
    EXPECT_THROW(d(Most) * d("10"), Failure);
}

TEST(Decimal, RoundsHalvesToTheEvenDigitWhenItHasNoRoom) {
    EXPECT_EQ((d("2") / d("3")).toText(), "0.6666666666666666666666666667");
    EXPECT_EQ((d("20") / d("3")).toText(), "6.6666666666666666666666666667");
    EXPECT_EQ((d("0.0000000000000000000000000005") * d("0.1")).toText(), "0.0000000000000000000000000000");
    EXPECT_EQ((d("0.0000000000000000000000000015") * d("0.1")).toText(), "0.0000000000000000000000000002");
    // Just above the half: digits far beyond the 28th decimal must still count, or this would be
    // taken for a tie and become 0.
    EXPECT_EQ(d("0.00000000000000000000000000005000001").toText(), "0.0000000000000000000000000001");
    // The exact sum ends in 33.45, which needs more digits than Most allows. One decimal is
    // dropped, and the tie goes to the even 4.
    EXPECT_EQ((d("7922816251426433759354395033.4") + d("0.05")).toText(), "7922816251426433759354395033.4");
    EXPECT_EQ(d("2.5").rounded().toText(), "2");
    EXPECT_EQ(d("3.5").rounded().toText(), "4");
    EXPECT_EQ(d("-1.2350").rounded(2).toText(), "-1.24");
    EXPECT_EQ(d("1.2").rounded(5).toText(), "1.2");
}

TEST(Decimal, BecomesOtherNumbers) {
    // toLong cuts toward zero while floored goes down, so -1.9 gives -1 here and -2 there.
    EXPECT_EQ(d("-1.9").toLong(), -1);
    EXPECT_EQ(d("-1.9").floored().toText(), "-2");
    EXPECT_EQ(d("-2.0").floored().toText(), "-2");
    EXPECT_EQ(d("-9223372036854775808").toLong(), INT64_MIN);
    EXPECT_THROW(d("9223372036854775808").toLong(), Failure);
    EXPECT_EQ(d("0.1").toDouble(), 0.1);
}

TEST(Decimal, AgreesWithWholeNumbers) {
    RandomSource random(7);
    // Factors up to 2e9 keep a * b within 4e18, which int64_t holds, and the product with c within
    // 8e27, which the decimal holds exactly.
    const auto any = [&random] { return int64_t(random.whole(-2'000'000'000, 2'000'000'000)); };
    for (int i = 0; i < 2000; ++i) {
        // Setting the lowest bit makes c odd, so the division below never meets zero.
        const int64_t a = any(), b = any(), c = any() | 1;
        const Decimal product = Decimal(a) * Decimal(b);
        ASSERT_EQ(product.toLong(), a * b);
        ASSERT_EQ((product * Decimal(c) / Decimal(c)).toLong(), a * b);
        ASSERT_EQ((product + Decimal(c)).toLong(), a * b + c);
        ASSERT_EQ(product < Decimal(c), a * b < c);
    }
}
