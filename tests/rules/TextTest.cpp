/*
 * Turns numbers into text and back, fills and splits texts, decodes UTF-8, and checks the number
 * helpers at the edges of their types. Written numbers are rounded to the digits their type can
 * hold, so binary noise does not show. Reading is all or nothing: an unreadable text gives an
 * empty result from the parse functions and a Failure from readInt. Malformed UTF-8 is replaced
 * instead of refused.
 */
#include "core/base/Text.h"

#include <gtest/gtest.h>

#include <cmath>

#include "core/base/Failure.h"
#include "core/base/Numbers.h"

TEST(Text, NumbersHaveSevenOrFifteenSignificantDigits) {
    // Seven significant digits at most, with an exponent from 1E+07 upward and below 0.0001.
    // Floats near ten million are 1 apart, so 9999999.5f is already 10000000, and 16777216 is
    // rounded to 1.677722E+07.
    const std::pair<float, const char*> floats[] = {{0, "0"},
                                                    {1.1f, "1.1"},
                                                    {-0.5f, "-0.5"},
                                                    {100, "100"},
                                                    {1234567, "1234567"},
                                                    {9999999.5f, "1E+07"},
                                                    {1.25e10f, "1.25E+10"},
                                                    {0.0001f, "0.0001"},
                                                    {0.00001f, "1E-05"},
                                                    {1.5e-7f, "1.5E-07"},
                                                    {0.1f + 0.2f, "0.3"},
                                                    {16777216, "1.677722E+07"}};
    for (const auto& [x, text] : floats) EXPECT_EQ(toText(x), text);
    EXPECT_EQ(toText(0.1 + 0.2), "0.3");
    EXPECT_EQ(toText(123456789012345.0), "123456789012345");
    EXPECT_EQ(toText(1e15), "1E+15");
    EXPECT_EQ(toText(1e-300), "1E-300");
    // Negative zero loses its sign.
    EXPECT_EQ(toText(-0.0), "0");
    EXPECT_EQ(toText(std::nan("")), "NaN");
    EXPECT_EQ(toText(INT64_MIN), "-9223372036854775808");
}

TEST(Text, GroupsOfThreeWithFewDecimals) {
    EXPECT_EQ(toGroupedText(int64_t(1234567)), "1,234,567");
    EXPECT_EQ(toGroupedText(-1234), "-1,234");
    EXPECT_EQ(toGroupedText(-123), "-123");
    // Halves go away from zero and trailing zeros are dropped. 0.35f is slightly below 0.35 in
    // binary yet must give 0.4, so the decimal digits are rounded, not the exact value. 999.96
    // carries into a new group, and -0.04 becomes 0 without a sign. 0.0449 must be rounded once,
    // since going through 0.045 and 0.05 would end at 0.1.
    const std::tuple<float, int, const char*> floats[] = {
        {1234.56f, 1, "1,234.6"},   {2.0f, 1, "2"},          {0.25f, 1, "0.3"},
        {0.35f, 1, "0.4"},          {999.96f, 1, "1,000"},   {-0.04f, 1, "0"},
        {1234.567f, 2, "1,234.57"}, {0.05f, 2, "0.05"},      {0, 1, "0"},
        {2e9f, 1, "2,000,000,000"}, {-1500.5f, 0, "-1,501"}, {0.0449f, 1, "0"}};
    for (const auto& [x, decimals, text] : floats) EXPECT_EQ(toGroupedText(x, decimals), text);
}

TEST(Text, NumbersAreReadWholeOrNotAtAll) {
    EXPECT_EQ(parseInt(" +12 "), 12);
    EXPECT_EQ(parseInt("-2147483648"), INT32_MIN);
    EXPECT_EQ(parseLong("9223372036854775807"), INT64_MAX);
    // Too small becomes 0, whereas the too large 1e50 below is refused.
    EXPECT_EQ(parseFloat("1e-50"), 0.0f);
    EXPECT_EQ(parseFloat(".5"), 0.5f);
    EXPECT_EQ(parseDouble("-1.5E3"), -1500);
    EXPECT_EQ(parseBool(" TRUE "), true);
    for (const char* wrong : {"", " ", "+", "-", "+-1", "--1", "1x", "1 2", "1.0", "2147483648", "0x10"}) {
        EXPECT_FALSE(parseInt(wrong)) << wrong;
    }
    for (const char* wrong : {"nan", "inf", "1e50", "1,5", "."}) EXPECT_FALSE(parseFloat(wrong)) << wrong;
    EXPECT_FALSE(parseBool("1"));
    EXPECT_THROW(readInt("12a"), Failure);
}

TEST(Text, FillsParametersInOnePass) {
    // Parameter 0 is itself the text "{1}" and must not be filled again, which a replacement run
    // once per parameter would do. Doubled braces become single ones.
    EXPECT_EQ(fillText("{1} of {0}, {{x}}", {"{1}", "b"}), "b of {1}, {x}");
    EXPECT_EQ(fillText("100%", {}), "100%");
    // One bad place leaves the whole text as it was, even where "{0}" alone could have been
    // filled.
    for (const char* wrong : {"{0} {2}", "{", "{}", "{-1}", "{0", "a } {0}", "{x}"}) {
        EXPECT_EQ(fillText(wrong, {"a", "b"}), wrong);
    }
}

TEST(Text, SplitsJoinsAndMeasures) {
    // Empty parts are kept, also at the end, and an empty text gives one empty part, so n
    // separators always make n + 1 parts.
    EXPECT_EQ(split("a||b|", "|"), (std::vector<std::string>{"a", "", "b", ""}));
    EXPECT_EQ(split("", "|"), std::vector<std::string>{""});
    EXPECT_EQ(join({"a", "", "b"}, ", "), "a, , b");
    // Inserted text is not searched again, otherwise this would never end.
    EXPECT_EQ(replaceAll("aaa", "a", "aa"), "aaaaaa");
    // Only ASCII letters change, which leaves the bytes of é intact.
    EXPECT_EQ(toUpper("aZ_é9"), "AZ_é9");
    EXPECT_TRUE(equalsIgnoringCase("Gold", "gOLD") && !equalsIgnoringCase("Gold", "Gol"));
    // The emoji lies outside the basic plane and counts as two units: 1 + 1 + 2.
    EXPECT_EQ(utf16Length("a가😀"), 4);
}

TEST(Text, ReadsCharactersAndReplacesWhatIsNone) {
    // takeCharacter shortens the view it is given; it has to take at least one byte even from
    // malformed input, or this loop would not end.
    const auto characters = [](std::string_view utf8) {
        std::u32string all;
        while (!utf8.empty()) all += takeCharacter(utf8);
        return all;
    };
    // An overlong form, a surrogate and a value above U+10FFFF: each byte of them is replaced on
    // its own, giving two, three and four marks.
    EXPECT_EQ(characters("aé가😀"), U"aé가😀");
    EXPECT_EQ(characters("\xC0\x80 \xED\xA0\x80 \xF4\x90\x80\x80"),
              U"\uFFFD\uFFFD \uFFFD\uFFFD\uFFFD \uFFFD\uFFFD\uFFFD\uFFFD");
    // The sequence breaks off before z, and z must not be swallowed with it.
    EXPECT_EQ(characters("\xEA\xB0z\x80"), U"\uFFFD\uFFFDz\uFFFD");
    std::string written;
    for (const char32_t character : U"aé가😀") {
        // The literal's array includes its terminating zero, which must not be written.
        if (character) addCharacter(written, character);
    }
    EXPECT_EQ(written, "aé가😀");
}

TEST(Numbers, CutsHoldsAndRounds) {
    EXPECT_EQ(toInt(-1.9), -1);
    // Values out of range are held at the nearest limit and NaN becomes 0; a plain cast would be
    // undefined for them.
    EXPECT_EQ(toInt(3e9), INT32_MAX);
    EXPECT_EQ(toInt(-3e9), INT32_MIN);
    EXPECT_EQ(toInt(std::nan("")), 0);
    EXPECT_EQ(toLong(9.3e18), INT64_MAX);
    EXPECT_EQ(toLong(-INFINITY), INT64_MIN);
    EXPECT_EQ(roundEven(2.5), 2);
    // Ties go to the even neighbour here, while roundHalfUp moves -2.5 away from zero to -3.
    EXPECT_EQ(roundEven(-1.5), -2);
    EXPECT_EQ(roundEven(0.125, 2), 0.12);
    EXPECT_EQ(roundHalfUp(-2.5), -3);
    // The product exceeds 64 bits before the division brings it back, so it needs a wider
    // intermediate. The quotient is cut toward zero: -7 / 2 gives -3.
    EXPECT_EQ(mulDiv(INT64_MAX, 1000, 1000), INT64_MAX);
    EXPECT_EQ(mulDiv(-7, 1, 2), -3);
    // The true quotient 2^63 does not fit, and the plain C++ division would be undefined; the
    // result wraps to INT64_MIN.
    EXPECT_EQ(divide(INT64_MIN, -1), INT64_MIN);
    EXPECT_THROW(divide(1, 0), Failure);
    EXPECT_THROW(mulDiv(1, 1, 0), Failure);
}
