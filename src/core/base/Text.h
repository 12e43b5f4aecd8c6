#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/base/Enum.h"

// Texts of numbers are the same on every device: no locale is ever asked.

std::string toText(int32_t x);
std::string toText(int64_t x);
/// 7 (double: 15) significant digits, no trailing zeros, "1E-05" below 1E-4, "1E+07" from 1E7 (double: 1E15).
std::string toText(float x);
std::string toText(double x);
std::string toText(bool x);  // "True", "False"
/// "1,234.5": groups of three, at most so many decimals, halves away from zero.
std::string toGroupedText(float x, int decimals = 1);
std::string toGroupedText(double x, int decimals = 1);
std::string toGroupedText(int64_t x);
inline std::string toGroupedText(int32_t x) {
    return toGroupedText(int64_t(x));
}

// The whole text or none: blanks around and a sign are allowed, the range is checked.
std::optional<int32_t> parseInt(std::string_view text);
std::optional<int64_t> parseLong(std::string_view text);
std::optional<float> parseFloat(std::string_view text);
std::optional<double> parseDouble(std::string_view text);
std::optional<bool> parseBool(std::string_view text);

/// An exact member name or a decimal number.
template <class E>
std::optional<E> parseEnum(std::string_view text) {
    if (const auto named = enumNamed<E>(text)) return named;
    if (const auto number = parseInt(text)) return static_cast<E>(*number);
    return std::nullopt;
}

/// For texts that must read as a number: a failure names the text.
int32_t readInt(std::string_view text);
int64_t readLong(std::string_view text);
float readFloat(std::string_view text);

/// {0} to {n} in one pass, "{{" is "{". A text that cannot be filled comes back whole, as written.
std::string fillText(std::string_view text, const std::vector<std::string>& parameters);

std::vector<std::string> split(std::string_view text, std::string_view separator);
std::string join(const std::vector<std::string>& parts, std::string_view separator);
std::string_view trim(std::string_view text);
std::string toUpper(std::string_view text);  // ASCII letters only
std::string toLower(std::string_view text);
bool equalsIgnoringCase(std::string_view a, std::string_view b);
std::string replaceAll(std::string text, std::string_view from, std::string_view to);

/// Takes the first character off a UTF-8 text that is not empty; each byte that fits nowhere is U+FFFD.
char32_t takeCharacter(std::string_view& utf8);
void addCharacter(std::string& utf8, char32_t character);
/// The number of UTF-16 units, by which names are measured.
int utf16Length(std::string_view utf8);
