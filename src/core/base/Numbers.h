#pragma once
#include <cstdint>

// Whole numbers wrap and cut toward zero everywhere (-fwrapv). What goes beyond that is named here once.

/// x * y / d with a product of 128 bits. A divisor of 0 throws.
int64_t mulDiv(int64_t x, int64_t y, int64_t d);
/// x / d for a divisor that comes from data: 0 throws instead of ending the process.
int64_t divide(int64_t x, int64_t d);

/// Cuts toward zero, holds the result in the range, and makes 0 of what is not a number.
int32_t toInt(double x);
int64_t toLong(double x);

/// To so many decimals, halves to the even digit.
double roundEven(double x, int decimals = 0);
/// To a whole number, halves away from zero.
double roundHalfUp(double x);
