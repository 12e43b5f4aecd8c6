#pragma once
#include <array>
#include <compare>
#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <string>

/// A whole number for amounts that outgrow 64 bits: groups of nine decimal digits, the lowest first.
/// It is never negative, and a plain value.
class BigNumber {
public:
    static constexpr int32_t GroupSize = 1'000'000'000;
    static constexpr int GroupDigits = 9;
    static constexpr int MostGroups = 7;

    BigNumber() = default;  // 0
    template <std::integral Number>
    BigNumber(Number value) : BigNumber(fromLong(static_cast<int64_t>(value))) {}
    static BigNumber fromGroups(const int32_t* groups, int count);
    static BigNumber fromGroups(std::initializer_list<int32_t> groups) {
        return fromGroups(groups.begin(), static_cast<int>(groups.size()));
    }

    /// None of them is zero at the top, except in 0. What an empty text reads as has no groups at all.
    int groupCount() const { return _count; }
    int32_t group(int index) const { return index < _count ? _groups[index] : 0; }
    bool isZero() const { return _count == 0 || (_count == 1 && _groups[0] == 0); }

    friend BigNumber operator+(const BigNumber& a, const BigNumber& b);
    /// 0 when b is larger.
    friend BigNumber operator-(const BigNumber& a, const BigNumber& b);
    /// The number with so many zero groups below it.
    BigNumber shifted(int groups) const;

    friend bool operator==(const BigNumber&, const BigNumber&) = default;
    friend std::strong_ordering operator<=>(const BigNumber& a, const BigNumber& b);

    std::string toText() const;

private:
    static BigNumber fromLong(int64_t value);

    int32_t _count = 1;
    std::array<int32_t, MostGroups> _groups{};
};
