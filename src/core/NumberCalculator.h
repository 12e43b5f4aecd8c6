#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "core/base/BigNumber.h"
#include "core/base/Decimal.h"
#include "core/base/Enum.h"
#include "core/base/List.h"
#include "core/base/Text.h"

/// Which of two numbers is larger.
NAMED_ENUM(ECompareResult, None, Base, Target, Equal)

/// The letters that damage numbers draw for their groups of digits.
NAMED_ENUM(NumberUnitEnum, Z, A, B, C, D, E, F, G, H, I, J, K, L, M, N)

/// Big numbers from and to texts, their arithmetic, and every text of a number that the player reads.
class NumberCalculator {
public:
    struct IntArrayMultiply {
        BigNumber BaseNumber;
        Decimal Multiply;
    };

    // A missing text is 0, an empty one a number without groups.
    static BigNumber StringNumberToInt(std::optional<std::string_view> number);
    /// Writes out "1.5E+3".
    static std::string CheckBigNumber(std::string_view Number);
    static std::string IntArrayNumberToString(const BigNumber& number) { return number.toText(); }
    static BigNumber LongNumberToInt(int64_t number) { return number; }
    /// The number may not fit 64 bits.
    static bool IsOverLongValue(std::string_view number);
    static bool IsOverLongValue(const BigNumber& number) { return IsOverLongValue(number.toText()); }

    static BigNumber AddNumberUsingIntArray(const BigNumber& A, const BigNumber& B) { return A + B; }
    static BigNumber AddNumberUsingIntArray(std::string_view A, std::string_view B);
    /// 0 with a warning when B is larger.
    static BigNumber SubNumberUsingIntArray(const BigNumber& A, const BigNumber& B);
    static BigNumber SubNumberUsingIntArray(std::string_view A, std::string_view B);
    static ECompareResult CompareIntArrayNumber(const BigNumber& Base, const BigNumber& Compare);
    /// The first is larger, or equal where that is allowed.
    static bool CompareIntArrayNumber(const BigNumber& Base, const BigNumber& Compare, bool allowEqual);
    /// For texts of digits without leading zeros.
    static bool CompareStringNumber(std::string_view Base, std::string_view Compare, bool allowEqual);
    static BigNumber RemoveUpperIntArrayZero(const BigNumber& number) { return number; }

    // The whole part of the product.
    static BigNumber MultiplyNumberUsingIntArray(const BigNumber& Base, float Multiply);
    static BigNumber MultiplyNumberUsingIntArrayDecimal(const BigNumber& Base, const Decimal& Multiply);
    static Decimal DecimalPow(const Decimal& x, const Decimal& y);

    /// Moves the exponent of a very large or small factor into the number.
    static IntArrayMultiply TranslateBigIntArray(const BigNumber& Base, float multi, int limit);
    static IntArrayMultiply TranslateBigIntArray(const BigNumber& Base, const Decimal& multi, int limit);
    static Decimal TranslateDecimalToJavascriptNumberFormat(const Decimal& num);
    static float RemainFloatLimitCount(float Base, int limit);
    static BigNumber MultiplyTenCount(const BigNumber& Base, int Count);
    /// Leaves at least the first digit.
    static BigNumber DevideTenCount(const BigNumber& Base, int Count);
    static BigNumber MakeUnderIntArrayNumber(std::string_view underValue, int MultiplySize);
    static BigNumber GetAddUnderMultiValue(std::string_view underValue, int MultiplySize, int i);

    // "1,234,567.8"
    static std::string NumberSpliter(int32_t number) { return toGroupedText(number); }
    static std::string NumberSpliter(int64_t number) { return toGroupedText(number); }
    static std::string NumberSpliter(float number) { return toGroupedText(number); }
    static std::string NumberSpliter(std::string_view number);
    static std::string NumberSpliter(const BigNumber& number);

    // The two highest groups of digits that are not zero, each with its unit: "12억 3400만".
    static std::string CalculateNumber(std::string_view number, bool forTMP);
    static std::string CalculateNumber(int64_t score) { return CalculateNumber(toText(score), false); }
    static std::string CalculateNumber(const BigNumber& number) {
        return CalculateNumber(number.toText(), false);
    }

    // Short numbers with separators, long ones with units.
    static std::string NumberCalculateByLength(int64_t number) {
        return NumberCalculateByLength(toText(number));
    }
    static std::string NumberCalculateByLength(std::string_view number);
    static std::string NumberCalculateByLength(const BigNumber& number) {
        return NumberCalculateByLength(number.toText());
    }

    /// Packs a score into 64 bits for a leaderboard: its first twelve digits and how many follow.
    static int64_t RankingScoreTranslater(std::string_view score);
    static std::string LeaderBoardTranslaterToRealValue(int64_t score);
    /// The floor, and the rest of the time that it took.
    static List<std::string> AbyssTranslaterToRealValue(int32_t score);
};
