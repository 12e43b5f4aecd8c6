#pragma once
#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

struct Digits;

/// An exact decimal: a coefficient of 96 bits and a scale from 0 to 28. Results that need more digits
/// are rounded, halves to the even digit; what does not fit at scale 0 throws.
class Decimal {
public:
    Decimal() = default;
    Decimal(int32_t value) : Decimal(int64_t(value)) {}
    Decimal(int64_t value);
    /// A float enters with its 7 significant digits (1.1f is exactly 1.1), a double with 15.
    explicit Decimal(float value);
    explicit Decimal(double value);
    static Decimal parse(std::string_view text);

    friend Decimal operator+(const Decimal& a, const Decimal& b);
    friend Decimal operator-(const Decimal& a, const Decimal& b);
    friend Decimal operator*(const Decimal& a, const Decimal& b);
    friend Decimal operator/(const Decimal& a, const Decimal& b);
    Decimal operator-() const;
    friend bool operator==(const Decimal& a, const Decimal& b) { return a.compare(b) == 0; }
    friend auto operator<=>(const Decimal& a, const Decimal& b) { return a.compare(b) <=> 0; }

    Decimal truncated() const;
    Decimal floored() const;
    Decimal rounded(int decimals = 0) const;
    int64_t toLong() const;  // cuts toward zero, throws out of range
    double toDouble() const;
    float toFloat() const;
    /// Trailing zeros of the scale stay: 1.10.
    std::string toText() const;

private:
    using Bits = unsigned __int128;
    explicit Decimal(const Digits& digits);
    Decimal(Bits coefficient, int scale, bool negative);
    int compare(const Decimal& other) const;

    Bits _coefficient = 0;  // below 2^96
    uint8_t _scale = 0;
    bool _negative = false;
};
