/*
 * Checks arithmetic on whole numbers too large for machine integers, held in groups of nine
 * decimal digits with the lowest group first. Numbers come in as digits or exponent texts, are
 * compared, subtracted and multiplied, and go out as unit texts, separated digits or packed
 * leaderboard scores. The tests of unit texts run on GameTest, because the result depends on the
 * static NumberCalculateSplitCount and on the localized names in GameRoot.
 */
#include "core/NumberCalculator.h"

#include "../GameTest.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "ui/LocalizationDataContainer.h"

using N = NumberCalculator;

namespace {
BigNumber big(const char* text) {
    return N::StringNumberToInt(text);
}
class NumberTexts : public GameTest {};
}  // namespace

TEST(NumberCalculator, ReadsDigitsAndExponents) {
    EXPECT_EQ(big("1234567890123"), BigNumber::fromGroups({567'890'123, 1234}));
    EXPECT_EQ(N::StringNumberToInt(std::nullopt), 0);
    EXPECT_EQ(big("").groupCount(), 0);
    // Leading zeros go, but zeros inside a lower group must be filled up again: the groups 1 and 2
    // are written as 1 and 000000002.
    EXPECT_EQ(big("0000000001000000002").toText(), "1000000002");
    EXPECT_EQ(big("12x").toText(), "0");
    // A fraction left after shifting the point is cut: 1.2345E+2 is 123.45 and gives 123. Negative
    // exponents and malformed texts come back unchanged.
    const std::pair<const char*, const char*> exponents[] = {{"1.5E+3", "1500"}, {"1.2345E+2", "123"},
                                                             {"2E+0", "2"},      {"1.5E-3", "1.5E-3"},
                                                             {"E+3", "E+3"},     {"1E+x", "1E+x"}};
    for (const auto& [text, written] : exponents) EXPECT_EQ(N::CheckBigNumber(text), written);
    // A huge exponent has to fail instead of being written out as two billion zeros.
    EXPECT_THROW(big("1E+2000000000"), Failure);
}

TEST(NumberCalculator, ComparesAndSubtracts) {
    EXPECT_EQ(N::CompareIntArrayNumber(big("1000000000"), 999'999'999), ECompareResult::Base);
    // The lowest group comes first, so the two zeros are empty high groups and must not make the
    // number larger than 7.
    EXPECT_EQ(N::CompareIntArrayNumber(BigNumber::fromGroups({7, 0, 0}), 7), ECompareResult::Equal);
    // As plain text "99" would sort after "100"; the comparison goes by value. The last argument
    // is the answer for equal numbers.
    EXPECT_TRUE(N::CompareStringNumber("100", "99", false));
    EXPECT_FALSE(N::CompareStringNumber("12", "12", false));
    EXPECT_TRUE(N::CompareStringNumber("12", "12", true));
    EXPECT_EQ(N::SubNumberUsingIntArray("1", "1000000000"), 0);
    EXPECT_FALSE(N::IsOverLongValue("9"));
    // The limit lies below the maximum of int64_t, about 9.22e18: 9 with eighteen zeros would
    // still fit but already counts as over, while 1 with eighteen zeros does not.
    EXPECT_TRUE(N::IsOverLongValue("9000000000000000000"));
    EXPECT_FALSE(N::IsOverLongValue("1000000000000000000"));
    EXPECT_TRUE(N::IsOverLongValue(big("10000000000000000000")));
}

TEST(NumberCalculator, MultipliesByFloatsAsByTheirDigits) {
    // The float acts by its short decimal form, and the product is cut. 1.1f is really about
    // 1.1000000238, which would turn 1999999999 into 2200000046; taken as 1.1 it gives
    // 2199999998.9, so 2199999998.
    const std::tuple<const char*, float, const char*> products[] = {
        {"1000", 1.5f, "1500"},
        {"3", 0.5f, "1"},
        {"1000000000", 0.5f, "500000000"},
        {"1999999999", 1.1f, "2199999998"},
        {"7", 0, "0"},
        {"123000000456", 1, "123000000456"},
        {"5000000000000", 0.0001234f, "617000000"},
        {"5000000000", 0.0001234567f, "617283"},
        {"5000000000000000000", 0.0001234567f, "617283500000000"},
        {"123456", 2e10f, "2469120000000000"},
        {"123456", 1e-5f, "1"},
        {"5", 1e-5f, "5"}};  // the first digit always stays
    for (const auto& [number, factor, product] : products) {
        EXPECT_EQ(N::MultiplyNumberUsingIntArray(big(number), factor).toText(), product)
            << number << " * " << factor;
    }
}

TEST(NumberCalculator, MultipliesByDecimals) {
    // The factors need more digits than a float holds: 1.000000001 as a float is 1, and the added
    // 1 in the third row would be lost. Fractions of the product are cut here too.
    const std::tuple<const char*, const char*, const char*> products[] = {
        {"1999999999", "1.1", "2199999998"},
        {"1000000000000000000", "0.123456789", "123456789000000000"},
        {"1000000000", "1.000000001", "1000000001"},
        {"999999999999999999", "999.999", "999998999999999999000"},
        {"2000000000", "12345678901234567890", "24691357802469135780000000000"}};
    for (const auto& [number, factor, product] : products) {
        const BigNumber result = N::MultiplyNumberUsingIntArrayDecimal(big(number), Decimal::parse(factor));
        EXPECT_EQ(result.toText(), product) << number << " * " << factor;
    }
    EXPECT_EQ(N::DecimalPow(2, 10), 1024);
    EXPECT_EQ(N::DecimalPow(2, 0), 1);
    // The broken exponent works like the next whole one: 2.5 gives 2 to the power of 3, not 5.66.
    EXPECT_EQ(N::DecimalPow(2, Decimal::parse("2.5")), 8);
    // Sixteen significant digits remain, and the last is rounded: ...3456|78 becomes ...3457.
    EXPECT_EQ(N::TranslateDecimalToJavascriptNumberFormat(Decimal::parse("12.3456789012345678")).toText(),
              "12.34567890123457");
}

TEST_F(NumberTexts, HaveTheTwoHighestGroupsWithTheirUnits) {
    // Letters stand for the units here; the localized names take their places in the plain form.
    const std::tuple<int, const char*, const char*> texts[] = {
        {4, "1234", "1234"},           {4, "123456789", "1B 2345A"},
        {4, "12340000", "1234A "},     {4, "100005678", "1B 5678Z"},
        {3, "123456789", "123B 456A"}, {4, "-100000000", "-1B "},
        {4, "1000000010000", "1C 1A"}, {3, "1000000000000000000000000000000001", "1K 1Z"}};
    for (const auto& [width, number, text] : texts) {
        GameManager::NumberCalculateSplitCount = width;
        EXPECT_EQ(N::CalculateNumber(number, true), text);
    }
}

TEST_F(NumberTexts, HaveTheNamesOfUnitsInTheChosenLanguage) {
    // Each unit's name is its own number, so the expected texts show which unit was looked up.
    GameRoot::instance->LocalDataDic = New;
    for (int unit = 0; unit < 10; ++unit) {
        const Shared<LocalizationData> text = New;
        text->Text = "<" + toText(unit) + ">";
        GameRoot::instance->LocalDataDic.add("BATTLESCORE_UNIT" + toText(unit), text);
    }
    EXPECT_EQ(N::NumberCalculateByLength(BigNumber(123'456'789)), "1<2> 2345<1>");
    // In contrast to the letter form, the zero group here still leaves its unit name behind,
    // without digits.
    EXPECT_EQ(N::CalculateNumber(12'340'000), "1234<1> <0>");
    // The last unit takes all digits that are left.
    GameManager::NumberCalculateSplitCount = 3;
    // The 27 zeros fill units 0 to 8, three digits each, which leaves 12345 for unit 9.
    EXPECT_EQ(N::CalculateNumber("12345" + std::string(27, '0'), false), "12345<9> <0>");
}

TEST_F(NumberTexts, HaveSeparatorsWhileShort) {
    // Seven digits are still written out, while the nine digits of 123456789 above turn into
    // units.
    EXPECT_EQ(N::NumberCalculateByLength(int64_t(1234567)), "1,234,567");
    EXPECT_EQ(N::NumberCalculateByLength(""), "0");
    EXPECT_EQ(N::NumberSpliter(-1234), "-1,234");
    // The argument's type decides the form: a float is rounded to one decimal, a text to two, and
    // a BigNumber gets no separators.
    EXPECT_EQ(N::NumberSpliter(1234.56f), "1,234.6");
    EXPECT_EQ(N::NumberSpliter("1234.567"), "1,234.57");
    EXPECT_EQ(N::NumberSpliter(BigNumber(1234567)), "1234567");
}

TEST(NumberCalculator, PacksScoresForLeaderboards) {
    EXPECT_EQ(N::RankingScoreTranslater("999999999999"), 999'999'999'999);
    // Longer scores keep their first twelve digits, with the count of dropped digits in front:
    // fifteen digits drop three, hence 3 and then 123456789012. The way back puts zeros in their
    // place, so the last digits are lost.
    EXPECT_EQ(N::RankingScoreTranslater("123456789012345"), 3'123'456'789'012);
    EXPECT_EQ(N::LeaderBoardTranslaterToRealValue(3'123'456'789'012), "123456789012000");
    EXPECT_EQ(N::LeaderBoardTranslaterToRealValue(1'999'999'999'999), "9999999999990");
    // 42 digits would drop 30, but the count in front stops at 29.
    EXPECT_EQ(N::RankingScoreTranslater(std::string(42, '1')), 29'111'111'111'111);
    // The millions are the first value; the rest is stored reversed, so 345 comes back as 1000000
    // - 345 = 999655. Below one million both are "0".
    EXPECT_TRUE(N::AbyssTranslaterToRealValue(12'000'345).sameElements({"12", "999655"}));
    EXPECT_TRUE(N::AbyssTranslaterToRealValue(345).sameElements({"0", "0"}));
}
