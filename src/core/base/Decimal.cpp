#include "core/base/Decimal.h"

#include <cmath>

#include "core/base/Digits.h"
#include "core/base/Failure.h"
#include "core/base/Text.h"

namespace {
using Bits = unsigned __int128;
constexpr Bits Most = (Bits(1) << 96) - 1;
constexpr int MostScale = 28;

constexpr auto PowersOfTen = [] {
    std::array<Bits, MostScale + 1> all{1};
    for (int i = 1; i <= MostScale; ++i) all[i] = all[i - 1] * 10;
    return all;
}();

/// 192 bits hold every product and every sum of two coefficients at one scale.
struct Wide {
    uint64_t low, middle, high;

    static Wide product(Bits a, Bits b) {
        const Bits a0 = uint64_t(a), a1 = a >> 64, b0 = uint64_t(b), b1 = b >> 64;
        const Bits low = a0 * b0;
        const Bits middle = (low >> 64) + a0 * b1 + a1 * b0;  // a1 and b1 have 32 bits
        return {uint64_t(low), uint64_t(middle), uint64_t((middle >> 64) + a1 * b1)};
    }
    Bits bits() const { return Bits(middle) << 64 | low; }
    bool fits() const { return high == 0 && bits() <= Most; }

    friend Wide operator+(const Wide& a, const Wide& b) {
        const Bits low = Bits(a.low) + b.low;
        const Bits middle = (low >> 64) + a.middle + b.middle;
        return {uint64_t(low), uint64_t(middle), uint64_t(middle >> 64) + a.high + b.high};
    }
    friend Wide operator-(const Wide& a, const Wide& b) {
        const Bits low = Bits(a.low) - b.low;
        const Bits middle = Bits(a.middle) - b.middle - (low >> 64 ? 1 : 0);
        return {uint64_t(low), uint64_t(middle), a.high - b.high - (middle >> 64 ? 1 : 0)};
    }
    friend std::strong_ordering operator<=>(const Wide& a, const Wide& b) {
        if (a.high != b.high) return a.high <=> b.high;
        return a.bits() <=> b.bits();
    }
    /// Takes off the last digit.
    uint64_t dropDigit() {
        Bits rest = high;
        high = uint64_t(rest / 10);
        rest = (rest % 10) << 64 | middle;
        middle = uint64_t(rest / 10);
        rest = (rest % 10) << 64 | low;
        low = uint64_t(rest / 10);
        return uint64_t(rest % 10);
    }
};

/// Drops digits until the number fits and its scale is no larger than asked, rounding once.
/// more: something but zeros follows behind the last digit.
Bits fit(Wide value, int& scale, int mostScale = MostScale, bool more = false) {
    uint64_t last = 0;
    while (scale > mostScale || !value.fits()) {
        if (scale == 0) fail("a decimal that is too large");
        more |= last != 0;
        last = value.dropDigit();
        --scale;
    }
    Bits bits = value.bits();
    if (last > 5 || (last == 5 && (more || bits % 2 == 1))) ++bits;
    if (bits <= Most) return bits;
    if (scale == 0) fail("a decimal that is too large");
    --scale;
    return (bits + 5) / 10;
}

template <class Real>
Digits finiteDigits(Real value) {
    if (!std::isfinite(value)) fail("a decimal of " + toText(value));
    return Digits(value);
}
}  // namespace

Decimal::Decimal(Bits coefficient, int scale, bool negative)
    : _coefficient(coefficient), _scale(static_cast<uint8_t>(scale)), _negative(negative && coefficient) {}

Decimal::Decimal(int64_t value)
    : Decimal(value < 0 ? -static_cast<uint64_t>(value) : static_cast<uint64_t>(value), 0, value < 0) {}

Decimal::Decimal(const Digits& digits) {
    if (digits.exponent > MostScale) fail("a decimal that is too large");
    if (digits.exponent >= 0) {
        int scale = 0;
        *this = Decimal(fit(Wide::product(digits.mantissa, PowersOfTen[digits.exponent]), scale), 0,
                        digits.negative);
    } else if (digits.exponent >= -MostScale - digits.count) {
        int scale = -digits.exponent;
        const Bits coefficient = fit({digits.mantissa, 0, 0}, scale);
        *this = Decimal(coefficient, scale, digits.negative);
    }
}
Decimal::Decimal(float value) : Decimal(finiteDigits(value)) {}
Decimal::Decimal(double value) : Decimal(finiteDigits(value)) {}

Decimal Decimal::parse(std::string_view text) {
    std::string_view rest = trim(text);
    const bool negative = rest.starts_with('-');
    if (negative || rest.starts_with('+')) rest.remove_prefix(1);
    Wide value{};
    int scale = 0;
    bool point = false, digits = false, full = false, more = false;
    for (const char c : rest) {
        if (c == '.' && !point) {
            point = true;
            continue;
        }
        if (c < '0' || c > '9') fail("no decimal: \"" + std::string(text) + "\"");
        digits = true;
        // One digit beyond the room decides the rounding, the rest only whether it was a half.
        full |= !value.fits() || scale > MostScale;
        if (full) {
            if (!point) fail("a decimal that is too large");
            more |= c != '0';
            continue;
        }
        value = Wide::product(value.bits(), 10) + Wide{uint64_t(c - '0'), 0, 0};
        scale += point;
    }
    if (!digits) fail("no decimal: \"" + std::string(text) + "\"");
    const Bits coefficient = fit(value, scale, MostScale, more);
    return Decimal(coefficient, scale, negative);
}

Decimal operator+(const Decimal& a, const Decimal& b) {
    int scale = std::max(a._scale, b._scale);
    const Wide x = Wide::product(a._coefficient, PowersOfTen[scale - a._scale]);
    const Wide y = Wide::product(b._coefficient, PowersOfTen[scale - b._scale]);
    const bool larger = x >= y;
    const Wide sum = a._negative == b._negative ? x + y : larger ? x - y : y - x;
    const Bits coefficient = fit(sum, scale);
    return Decimal(coefficient, scale, larger ? a._negative : b._negative);
}
Decimal operator-(const Decimal& a, const Decimal& b) {
    return a + -b;
}
Decimal operator*(const Decimal& a, const Decimal& b) {
    int scale = a._scale + b._scale;
    const Bits coefficient = fit(Wide::product(a._coefficient, b._coefficient), scale);
    return Decimal(coefficient, scale, a._negative != b._negative);
}
Decimal operator/(const Decimal& a, const Decimal& b) {
    if (!b._coefficient) fail("division by zero");
    // Digit by digit, as on paper, until nothing remains or no further digit has room.
    Bits quotient = a._coefficient / b._coefficient;
    Bits rest = a._coefficient % b._coefficient;
    int scale = a._scale - b._scale;
    const int first = std::max(scale, 0);
    while (scale < 0 || (rest && scale < MostScale)) {
        const Bits digit = rest * 10 / b._coefficient;
        if (quotient > (Most - digit) / 10) break;
        quotient = quotient * 10 + digit;
        rest = rest * 10 % b._coefficient;
        ++scale;
    }
    if (scale < 0) fail("a decimal that is too large");
    const Bits twice = rest * 2;
    if (twice > b._coefficient || (twice == b._coefficient && quotient % 2 == 1)) ++quotient;
    quotient = fit({uint64_t(quotient), uint64_t(quotient >> 64), 0}, scale);
    for (; scale > first && quotient % 10 == 0; --scale) quotient /= 10;
    return Decimal(quotient, scale, a._negative != b._negative);
}
Decimal Decimal::operator-() const {
    return Decimal(_coefficient, _scale, !_negative);
}

int Decimal::compare(const Decimal& other) const {
    if (_negative != other._negative) return _negative ? -1 : 1;
    const int scale = std::max(_scale, other._scale);
    const auto order = Wide::product(_coefficient, PowersOfTen[scale - _scale]) <=>
                       Wide::product(other._coefficient, PowersOfTen[scale - other._scale]);
    const int larger = order > 0 ? 1 : order < 0 ? -1 : 0;
    return _negative ? -larger : larger;
}

Decimal Decimal::truncated() const {
    return Decimal(_coefficient / PowersOfTen[_scale], 0, _negative);
}
Decimal Decimal::floored() const {
    const Decimal whole = truncated();
    return _negative && whole != *this ? whole - 1 : whole;
}
Decimal Decimal::rounded(int decimals) const {
    if (decimals < 0 || decimals > MostScale)
        fail("a decimal rounded to " + std::to_string(decimals) + " decimals");
    int scale = _scale;
    const Bits coefficient = fit({uint64_t(_coefficient), uint64_t(_coefficient >> 64), 0}, scale, decimals);
    return Decimal(coefficient, scale, _negative);
}

int64_t Decimal::toLong() const {
    const Bits whole = _coefficient / PowersOfTen[_scale];
    if (whole > Bits(INT64_MAX) + _negative) fail("the decimal " + toText() + " as a whole number");
    return static_cast<int64_t>(_negative ? -whole : whole);
}
double Decimal::toDouble() const {
    const double value = static_cast<double>(_coefficient) / static_cast<double>(PowersOfTen[_scale]);
    return _negative ? -value : value;
}
float Decimal::toFloat() const {
    return static_cast<float>(toDouble());
}

std::string Decimal::toText() const {
    char digits[32];
    char* const end = digits + sizeof digits;
    char* c = end;
    for (Bits rest = _coefficient; rest || end - c <= _scale; rest /= 10) {
        *--c = static_cast<char>('0' + int(rest % 10));
    }
    std::string text(_negative ? "-" : "");
    text.append(c, end - _scale);
    if (_scale) text.append(1, '.').append(end - _scale, end);
    return text;
}
