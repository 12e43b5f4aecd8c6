#pragma once
#include <cstdint>

/// A real number by its significant decimal digits: x is mantissa * 10^exponent, without trailing zeros.
struct Digits {
    uint64_t mantissa = 0;
    int exponent = 0;
    int count = 1;  // of the mantissa's digits
    bool negative = false;

    /// x must be finite. A float has 7 digits, a double 15.
    explicit Digits(float x) : Digits(x, 7) {}
    explicit Digits(double x) : Digits(x, 15) {}

private:
    Digits(double x, int most);
};
