/*
 * Divides, converts and rounds numbers with a settled result where the plain operators have none.
 */
#include "core/base/Numbers.h"

#include <cmath>
#include <limits>

#include "core/base/Failure.h"

int64_t mulDiv(int64_t x, int64_t y, int64_t d) {
    if (d == 0) fail("division by zero");
    return static_cast<int64_t>(static_cast<__int128>(x) * y / d);
}

int64_t divide(int64_t x, int64_t d) {
    if (d == 0) fail("division by zero");
    return d == -1 ? -x : x / d;  // the processor stops at the least number / -1
}

namespace {
template <class Whole>
Whole cut(double x) {
    using Limits = std::numeric_limits<Whole>;
    if (std::isnan(x)) return 0;
    // The negated minimum is a power of two and exact as a double, unlike the maximum of 64 bits.
    // For 32 bits, 2147483648.0 gives 2147483647.
    if (x >= -static_cast<double>(Limits::min())) return Limits::max();
    if (x <= static_cast<double>(Limits::min())) return Limits::min();
    return static_cast<Whole>(x);
}
}  // namespace

int32_t toInt(double x) {
    return cut<int32_t>(x);
}
int64_t toLong(double x) {
    return cut<int64_t>(x);
}

double roundEven(double x, int decimals) {
    if (decimals == 0) return std::nearbyint(x);
    const double scale = std::pow(10.0, decimals);
    const double scaled = x * scale;
    // From 2^52 on a double has no fraction left to round. Below it, 0.125 to 2 decimals becomes
    // 12.5, then 12, then 0.12.
    return std::abs(scaled) < 0x1p52 ? std::nearbyint(scaled) / scale : x;
}
double roundHalfUp(double x) {
    return std::round(x);
}
