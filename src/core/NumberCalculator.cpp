/*
 * Does arithmetic on numbers too long for the built-in types and turns them into text for display
 * and rankings. Texts become a BigNumber of digit groups through StringNumberToInt, lowest group
 * first, and BigNumber then adds and compares. Products are worked out group by group: each group
 * is multiplied as a Decimal, and its fraction is carried down into the groups below. The ranking
 * methods pack a long score into 64 bits and unpack it again.
 */
#include "core/NumberCalculator.h"

#include <cmath>

#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/base/Numbers.h"
#include "ui/LocalizationTextManager.h"

namespace {
constexpr int GroupDigits = BigNumber::GroupDigits;

// A piece that is no number or is negative is logged and counts as 0, so a bad text leaves that
// group empty instead of throwing.
int32_t readGroup(std::string_view piece) {
    const auto group = parseInt(piece);
    if (group && *group >= 0) return *group;
    DebugLog::LogError("intParseFail At StringNumberToInt : " + std::string(piece));
    return 0;
}

/// How many digits stand behind the point.
int decimalsOf(const Decimal& factor) {
    const std::string text = factor.toText();
    const size_t point = text.find('.');
    return point == std::string::npos ? 0 : static_cast<int>(text.size() - point - 1);
}

/// What the fraction of a group's product is worth in the groups below.
BigNumber fractionOf(const std::string& product, int group) {
    const size_t point = product.find('.');
    if (point == std::string::npos || product.find('E') != std::string::npos) return 0;
    std::string digits = product.substr(point + 1);
    // A half in group 1 is worth 5 followed by zeros up to GroupDigits digits, so the digits
    // behind the point are padded or cut to the length of all groups below. For group 0 that
    // length is zero and the fraction is dropped.
    digits.resize(group * GroupDigits, '0');
    return NumberCalculator::StringNumberToInt(digits);
}

/// Adds up the products of the groups. `split` gives a product's whole part and its text.
template <class Split>
BigNumber sumOfProducts(const BigNumber& number, const Decimal& factor, int decimals, Split split) {
    BigNumber sum;
    for (int k = 0; k < number.groupCount(); ++k) {
        // A whole number times a factor with d decimals has at most d decimals, so rounding to
        // decimalsOf(factor) loses nothing; the Decimal variant caps this at GroupDigits.
        const auto [whole, text] = split((Decimal(number.group(k)) * factor).rounded(decimals));
        sum = sum + whole.shifted(k) + fractionOf(text, k);
    }
    return sum;
}
}  // namespace

// Cuts the text from its right end, so just the topmost group may be short. No value reads as 0,
// while an empty text gives no groups at all.
BigNumber NumberCalculator::StringNumberToInt(std::optional<std::string_view> number) {
    const std::string text = CheckBigNumber(number.value_or("0"));
    std::vector<int32_t> groups;
    for (size_t end = text.size(); end > 0;) {
        const size_t start = end > GroupDigits ? end - GroupDigits : 0;
        groups.push_back(readGroup(std::string_view(text).substr(start, end - start)));
        end = start;
    }
    return BigNumber::fromGroups(groups.data(), static_cast<int>(groups.size()));
}

// 1.5E+3 loses its point and becomes 15, then is sized to 2 + 3 - 1 = 4 digits: 1500. With
// 1.2345E+2 the size is 3, so surplus decimals are cut off: 123. Texts without E+ come back
// unchanged.
std::string NumberCalculator::CheckBigNumber(std::string_view Number) {
    std::string text(Number);
    const size_t sign = text.find("E+");
    if (sign == std::string::npos) return text;
    const auto exponent = parseInt(Number.substr(sign + 2));
    if (sign == 0 || !exponent || *exponent < 0) return text;
    // Checked before the zeros are added, so that a huge exponent cannot ask for a text of that
    // length.
    if (*exponent > BigNumber::MostGroups * GroupDigits)
        fail("a number too large to be written out: " + text);
    text.resize(sign);
    const size_t point = text.find('.');
    const int decimals = point == std::string::npos ? 0 : static_cast<int>(text.size() - point - 1);
    if (point != std::string::npos) text.erase(point, 1);
    text.resize(std::max<int64_t>(0, int64_t(text.size()) + *exponent - decimals), '0');
    return text;
}

// Careful near the limit of 64 bits: 19 digits that start with 9 count as too long, though some,
// such as 9000000000000000000, would fit.
bool NumberCalculator::IsOverLongValue(std::string_view number) {
    return number.size() > 19 || (number.size() == 19 && number[0] == '9');
}

BigNumber NumberCalculator::AddNumberUsingIntArray(std::string_view A, std::string_view B) {
    return StringNumberToInt(A) + StringNumberToInt(B);
}
BigNumber NumberCalculator::SubNumberUsingIntArray(const BigNumber& A, const BigNumber& B) {
    if (A < B) DebugLog::LogWarning("A가 더 작아서 뺄 수 없음");
    return A - B;
}
BigNumber NumberCalculator::SubNumberUsingIntArray(std::string_view A, std::string_view B) {
    return SubNumberUsingIntArray(StringNumberToInt(A), StringNumberToInt(B));
}

ECompareResult NumberCalculator::CompareIntArrayNumber(const BigNumber& Base, const BigNumber& Compare) {
    const auto order = Base <=> Compare;
    return order > 0 ? ECompareResult::Base : order < 0 ? ECompareResult::Target : ECompareResult::Equal;
}
bool NumberCalculator::CompareIntArrayNumber(const BigNumber& Base, const BigNumber& Compare,
                                             bool allowEqual) {
    return Base == Compare ? allowEqual : Base > Compare;
}
// Length decides first, which holds only for plain digits without sign or leading zeros: 10 beats
// 9 by its size, and texts of one length compare digit by digit.
bool NumberCalculator::CompareStringNumber(std::string_view Base, std::string_view Compare, bool allowEqual) {
    if (Base.size() != Compare.size()) return Base.size() > Compare.size();
    return Base == Compare ? allowEqual : Base > Compare;
}

BigNumber NumberCalculator::MultiplyNumberUsingIntArray(const BigNumber& Base, float Multiply) {
    // A factor written as 1.5E-05 is taken apart first: 1234567 loses five digits and becomes 12,
    // and 12 times 1.5 gives 18. The -1 leaves the mantissa uncut.
    const auto [number, factor] = TranslateBigIntArray(Base, Multiply, -1);
    return sumOfProducts(number, factor, decimalsOf(factor), [](const Decimal& exact) {
        // Fifteen digits, as the game server counts.
        const double product = exact.toDouble();
        return std::pair(BigNumber(toLong(std::floor(product))), toText(product));
    });
}
BigNumber NumberCalculator::MultiplyNumberUsingIntArrayDecimal(const BigNumber& Base,
                                                               const Decimal& Multiply) {
    const Decimal factor = TranslateDecimalToJavascriptNumberFormat(Multiply);
    return sumOfProducts(Base, factor, std::min(decimalsOf(factor), GroupDigits), [](const Decimal& product) {
        const std::string text = product.toText();
        return std::pair(StringNumberToInt(text.substr(0, text.find('.'))), text);
    });
}

Decimal NumberCalculator::DecimalPow(const Decimal& x, const Decimal& y) {
    Decimal power = 1;
    for (int i = 0; Decimal(i) < y; ++i) power = power * x;
    return power;
}

NumberCalculator::IntArrayMultiply NumberCalculator::TranslateBigIntArray(const BigNumber& Base, float multi,
                                                                          int limit) {
    const std::string text = toText(multi);
    const size_t sign = text.find('E');
    if (sign == std::string::npos) return {Base, Decimal(multi)};
    float mantissa = readFloat(text.substr(0, sign));
    if (limit != -1) mantissa = RemainFloatLimitCount(mantissa, limit);
    const int exponent = readInt(text.substr(sign + 1));
    return {exponent > 0 ? MultiplyTenCount(Base, exponent) : DevideTenCount(Base, -exponent),
            Decimal(mantissa)};
}
NumberCalculator::IntArrayMultiply NumberCalculator::TranslateBigIntArray(const BigNumber& Base,
                                                                          const Decimal& multi, int) {
    return {Base, multi};
}

Decimal NumberCalculator::TranslateDecimalToJavascriptNumberFormat(const Decimal& num) {
    const std::string text = num.toText();
    const size_t point = text.find('.');
    // Leaves 16 digits in all, so 123.45678901234567 keeps 16 - 3 = 13 decimals. A whole number
    // has no point, and npos is not below 17, so it stays as it is.
    return text.size() > 16 && point < 17 ? num.rounded(16 - static_cast<int>(point)) : num;
}
float NumberCalculator::RemainFloatLimitCount(float Base, int limit) {
    const double scale = std::pow(10.0, limit);
    // Floors instead of rounding: 1.239 with a limit of 2 gives 1.23.
    return static_cast<float>(std::floor(Base * scale) / scale);
}

BigNumber NumberCalculator::MultiplyTenCount(const BigNumber& Base, int Count) {
    return StringNumberToInt(Base.toText() + std::string(std::max(Count, 0), '0'));
}
BigNumber NumberCalculator::DevideTenCount(const BigNumber& Base, int Count) {
    const std::string text = Base.toText();
    const int left = std::max<int>(1, static_cast<int>(text.size()) - Count);
    return StringNumberToInt(text.substr(0, left));
}
BigNumber NumberCalculator::MakeUnderIntArrayNumber(std::string_view underValue, int MultiplySize) {
    std::string text(underValue);
    text.append(toText(MultiplySize).size() - 1, '0');
    text.append(text.size() % GroupDigits, '0');
    return StringNumberToInt(text);
}
BigNumber NumberCalculator::GetAddUnderMultiValue(std::string_view underValue, int MultiplySize, int i) {
    return MakeUnderIntArrayNumber(underValue, MultiplySize).shifted(i - 1);
}

std::string NumberCalculator::NumberSpliter(std::string_view number) {
    if (number.empty()) return "0";
    return number.find('.') == std::string_view::npos ? toGroupedText(readLong(number))
                                                      : toGroupedText(readFloat(number), 2);
}
std::string NumberCalculator::NumberSpliter(const BigNumber& number) {
    return number.groupCount() ? number.toText() : "0";
}

namespace {
const std::string& unitName(int unit) {
    static const std::vector<std::string> numberKeyList = [] {
        std::vector<std::string> keys;
        for (int i = 0; i < 10; ++i) keys.push_back("BATTLESCORE_UNIT" + toText(i));
        return keys;
    }();
    return numberKeyList[unit];
}
}  // namespace

// Shows the top part and the next one that is not zero. With a width of 4, 100000567 has unit 8 /
// 4 = 2 and starts with 1 and that unit's name; the zeros are skipped, and 567 follows with unit 2
// / 4 = 0.
std::string NumberCalculator::CalculateNumber(std::string_view number, bool forTMP) {
    const size_t width = std::max<int>(1, GameManager::NumberCalculateSplitCount);
    if (number.size() <= width) return std::string(number);
    // The sign is set aside, or it would be counted as a digit.
    if (number[0] == '-') return "-" + CalculateNumber(number.substr(1), forTMP);

    // Plain texts have ten units, so their last one takes all digits that are left.
    size_t unit = (number.size() - 1) / width;
    if (!forTMP) unit = std::min<size_t>(unit, 9);
    const auto name = [forTMP](size_t unit) {
        auto& texts = *LocalizationTextManager::instance;
        return forTMP ? texts.GetEnumString(unit) : texts.GetStringWithLocalKey(unitName(unit));
    };
    std::string text(number.substr(0, number.size() - unit * width));
    text += name(unit);
    text += ' ';

    const size_t next = number.find_first_not_of('0', number.size() - unit * width);
    if (next == std::string_view::npos) return forTMP ? text : text + name(0);
    // Counted from the first digit that is not zero, this unit is below the first one, so plain
    // texts stay within their ten names.
    unit = (number.size() - 1 - next) / width;
    text += number.substr(next, number.size() - unit * width - next);
    return text + name(unit);
}

std::string NumberCalculator::NumberCalculateByLength(std::string_view number) {
    const bool isShort = static_cast<int>(number.size()) < 2 * GameManager::NumberCalculateSplitCount;
    return isShort ? NumberSpliter(number) : CalculateNumber(number, false);
}

namespace {
constexpr int ScoreDigits = 12;
constexpr int64_t ScoreSize = 1'000'000'000'000;
constexpr int64_t MostFurtherDigits = 29;
}  // namespace

// The first twelve digits are kept and the number of further digits goes in front: 123456789012345
// becomes 3123456789012. Longer scores thus rank higher, as long as there are no leading zeros.
// Beyond 29 further digits the count stays at 29, and just the first twelve digits tell such
// scores apart.
int64_t NumberCalculator::RankingScoreTranslater(std::string_view score) {
    int64_t more = static_cast<int64_t>(score.size()) - ScoreDigits;
    if (more <= 0) return readLong(score);
    if (more > MostFurtherDigits) {
        DebugLog::LogError("점수가 29자리 이상");
        more = MostFurtherDigits;
    }
    return readLong(score.substr(0, ScoreDigits)) + more * ScoreSize;
}
std::string NumberCalculator::LeaderBoardTranslaterToRealValue(int64_t score) {
    if (score < ScoreSize) return toText(score);
    // The digits that were cut come back as zeros: 3123456789012 gives 123456789012000.
    return toText(score % ScoreSize) + std::string(std::min(score / ScoreSize, MostFurtherDigits), '0');
}

List<std::string> NumberCalculator::AbyssTranslaterToRealValue(int32_t score) {
    constexpr int32_t Floor = 1'000'000;
    const auto floor = static_cast<int32_t>(std::floor(double(score) / Floor));
    // The part below a million counts down: 12999955 gives 12 and 1000000 - 999955 = 45, so on one
    // floor a smaller second value means a higher score. Scores from 0 to 999999 give 0 twice.
    return {toText(floor), floor < 1 ? "0" : toText(Floor - score % Floor)};
}
