/*
 * Converts numbers and characters to and from text, and cuts, joins and fills strings. Real
 * numbers going out are first broken by Digits into a whole mantissa and a power of ten, from
 * which realText and grouped place the point. Numbers coming in pass through numberIn and parse,
 * which give nothing for bad text; the read functions turn that into a failure. Blanks and letter
 * case are those of ASCII, so the other bytes of UTF-8 text stay as they are.
 */
#include "core/base/Text.h"

#include <charconv>
#include <cmath>
#include <cstring>

#include "core/base/Digits.h"
#include "core/base/Failure.h"

namespace {
bool isBlank(char c) {
    return c == ' ' || (c >= '\t' && c <= '\r');
}
bool isDigit(char c) {
    return c >= '0' && c <= '9';
}

/// Without the blanks around and a leading plus; empty when no number can follow.
std::string_view numberIn(std::string_view text) {
    text = trim(text);
    const size_t first = text.starts_with('-') || text.starts_with('+') ? 1 : 0;
    // Asking for a digit or a point keeps out words such as inf and nan, which from_chars would
    // accept. It takes no leading plus, so that is cut: "+5" becomes "5", while "+-5" gives
    // nothing.
    if (text.size() <= first || !(isDigit(text[first]) || text[first] == '.')) return {};
    if (text[0] == '+') text.remove_prefix(1);
    return text;
}

template <class Number>
std::optional<Number> parse(std::string_view text) {
    text = numberIn(text);
    Number value{};
    const char* const end = text.data() + text.size();
    const auto [after, error] = std::from_chars(text.data(), end, value);
    // The number must use up the whole text: "12a" gives nothing, and neither does a value out of
    // range.
    if (text.empty() || after != end || error != std::errc()) return std::nullopt;
    return value;
}

template <class Whole>
std::string wholeText(Whole x) {
    // The longest 64-bit number takes 20 characters with its sign.
    char digits[24];
    return {digits, std::to_chars(digits, digits + sizeof digits, x).ptr};
}

template <class Real>
std::string realText(Real x, int most) {
    if (std::isnan(x)) return "NaN";
    if (std::isinf(x)) return x < 0 ? "-Infinity" : "Infinity";
    const Digits number(x);
    std::string text = wholeText(number.mantissa);
    // A mantissa of 12345 with exponent -1 has power 3, so the point goes in after four digits:
    // 1234.5.
    const int power = number.exponent + number.count - 1;  // of the first digit
    // Very small and very large values take the exponent form, with at least two digits in the
    // exponent: mantissa 15 with exponent -6 has power -5 and gives 1.5E-05.
    if (power < -4 || power >= most) {
        if (number.count > 1) text.insert(1, ".");
        text += power < 0 ? "E-" : "E+";
        if (std::abs(power) < 10) text += '0';
        text += wholeText(std::abs(power));
    } else if (number.exponent >= 0) {
        text.append(number.exponent, '0');
    } else if (power >= 0) {
        text.insert(power + 1, ".");
    } else {
        // Mantissa 5 with exponent -3 has power -3, so two zeros follow the point: 0.005.
        text.insert(0, "0." + std::string(-power - 1, '0'));
    }
    return number.negative ? "-" + text : text;
}

std::string grouped(const Digits& number, int decimals) {
    uint64_t mantissa = number.mantissa;
    int exponent = number.exponent;
    // The dropped digits round as one: halves away from zero.
    for (uint64_t last = 0; exponent < -decimals; ++exponent) {
        last = mantissa % 10;
        // Only the last digit dropped may round up. 1.249 to one decimal goes from 1249 to 124 to
        // 12 and gives 1.2; rounding at each step would pass through 1.25 and end at 1.3.
        mantissa = mantissa / 10 + (exponent + 1 == -decimals && last >= 5);
    }
    // Zeros at the end of the fraction go, so decimals is an upper limit: 1.50 is shown as 1.5.
    while (exponent < 0 && mantissa % 10 == 0) {
        mantissa /= 10;
        ++exponent;
    }
    std::string text = wholeText(mantissa);
    if (exponent > 0 && mantissa) text.append(exponent, '0');
    const size_t places = exponent < 0 ? -exponent : 0;
    // Makes sure a digit stands before the point: mantissa 5 with two places becomes 005, then
    // 0.05.
    if (text.size() <= places) text.insert(0, places + 1 - text.size(), '0');
    const size_t point = text.size() - places;
    if (places) text.insert(point, ".");
    // Works leftward from the point, so the positions still to come are not shifted by the commas
    // already put in.
    for (size_t i = point; i > 3; i -= 3) text.insert(i - 3, ",");
    // What was rounded to zero loses its minus: -0.001 to two decimals gives 0.
    return number.negative && mantissa ? "-" + text : text;
}
template <class Real>
std::string groupedReal(Real x, int decimals) {
    return std::isfinite(x) ? grouped(Digits(x), decimals) : toText(x);
}
}  // namespace

Digits::Digits(double x, int most) : negative(x < 0) {
    // Zero must leave here, since the loop that strips zeros at the end would never finish on it.
    if (x == 0) return;
    char text[40];
    const char* const end =
        std::to_chars(text, text + sizeof text, std::abs(x), std::chars_format::scientific, most - 1).ptr;
    const char* c = text;
    for (; *c != 'e'; ++c) {
        if (*c != '.') mantissa = mantissa * 10 + (*c - '0');
    }
    if (*++c == '+') ++c;
    std::from_chars(c, end, exponent);
    // The printed exponent belongs to the first digit, while the mantissa is read as a whole
    // number. With most = 3, 150 prints as 1.50e+02: mantissa 150 and exponent 0, which the loop
    // below turns into 15 and 1 with a count of 2.
    exponent -= most - 1;
    count = most;
    for (; mantissa % 10 == 0; mantissa /= 10) {
        ++exponent;
        --count;
    }
}

std::string toText(int32_t x) {
    return wholeText(x);
}
std::string toText(int64_t x) {
    return wholeText(x);
}
std::string toText(float x) {
    // The 7 is the power of ten at which the exponent form begins: 10000000 gives 1E+07.
    return realText(x, 7);
}
std::string toText(double x) {
    return realText(x, 15);
}
std::string toText(bool x) {
    return x ? "True" : "False";
}

std::string toGroupedText(float x, int decimals) {
    return groupedReal(x, decimals);
}
std::string toGroupedText(double x, int decimals) {
    return groupedReal(x, decimals);
}
std::string toGroupedText(int64_t x) {
    std::string text = wholeText(x);
    // The minus takes up one position, so the limit is one higher: -123456 becomes -123,456 and
    // gets no comma right after the sign.
    for (size_t i = text.size(); i > (x < 0 ? 4 : 3); i -= 3) text.insert(i - 3, ",");
    return text;
}

std::optional<int32_t> parseInt(std::string_view text) {
    return parse<int32_t>(text);
}
std::optional<int64_t> parseLong(std::string_view text) {
    return parse<int64_t>(text);
}
std::optional<float> parseFloat(std::string_view text) {
    const auto value = parse<float>(text);
    if (value) return value;
    // What is too small for a float is zero, not out of range.
    const auto exact = parse<double>(text);
    // "1e-50" fits a double and becomes 0 here; "1e50" is too large for a float and still gives
    // nothing.
    return exact && std::abs(*exact) < 1 ? std::optional(static_cast<float>(*exact)) : std::nullopt;
}
std::optional<double> parseDouble(std::string_view text) {
    return parse<double>(text);
}
std::optional<bool> parseBool(std::string_view text) {
    text = trim(text);
    if (equalsIgnoringCase(text, "true")) return true;
    if (equalsIgnoringCase(text, "false")) return false;
    return std::nullopt;
}

namespace {
template <class T>
T required(std::optional<T> value, std::string_view text) {
    if (!value) fail("no number: \"" + std::string(text) + "\"");
    return *value;
}
}  // namespace

int32_t readInt(std::string_view text) {
    return required(parseInt(text), text);
}
int64_t readLong(std::string_view text) {
    return required(parseLong(text), text);
}
float readFloat(std::string_view text) {
    return required(parseFloat(text), text);
}

// Puts parameters in place of {0}, {1} and so on. A doubled brace stands for a single one.
std::string fillText(std::string_view text, const std::vector<std::string>& parameters) {
    std::string filled;
    filled.reserve(text.size() + 16);
    for (size_t i = 0; i < text.size();) {
        const size_t brace = std::min(text.find_first_of("{}", i), text.size());
        filled += text.substr(i, brace - i);
        i = brace + 1;
        if (brace == text.size()) break;
        if (i < text.size() && text[i] == text[brace]) {
            filled += text[i++];
            continue;
        }
        size_t number = 0;
        const char* const end = text.data() + text.size();
        const auto [after, error] = std::from_chars(text.data() + i, end, number);
        // A lone closing brace, a missing number, anything between the number and its brace, or a
        // number without a parameter gives the text back as it came, dropping what was already
        // filled in.
        if (text[brace] == '}' || error != std::errc() || after == end || *after != '}' ||
            number >= parameters.size()) {
            return std::string(text);
        }
        filled += parameters[number];
        i = after + 1 - text.data();
    }
    return filled;
}

std::vector<std::string> split(std::string_view text, std::string_view separator) {
    std::vector<std::string> parts;
    // The result has at least one part: "a,,b" split at commas gives a, an empty part and b, and
    // an empty separator leaves the text whole.
    for (size_t found; (found = text.find(separator)) != std::string_view::npos && !separator.empty();) {
        parts.emplace_back(text.substr(0, found));
        text.remove_prefix(found + separator.size());
    }
    parts.emplace_back(text);
    return parts;
}

std::string join(const std::vector<std::string>& parts, std::string_view separator) {
    std::string text;
    for (const std::string& part : parts) {
        // Compares addresses and not contents, so a later part equal to the first still gets its
        // separator.
        if (&part != parts.data()) text += separator;
        text += part;
    }
    return text;
}

std::string_view trim(std::string_view text) {
    while (!text.empty() && isBlank(text.front())) text.remove_prefix(1);
    while (!text.empty() && isBlank(text.back())) text.remove_suffix(1);
    return text;
}

namespace {
char upper(char c) {
    return c >= 'a' && c <= 'z' ? static_cast<char>(c - 32) : c;
}
char lower(char c) {
    return c >= 'A' && c <= 'Z' ? static_cast<char>(c + 32) : c;
}
}  // namespace

std::string toUpper(std::string_view text) {
    std::string result(text);
    for (char& c : result) c = upper(c);
    return result;
}
std::string toLower(std::string_view text) {
    std::string result(text);
    for (char& c : result) c = lower(c);
    return result;
}
bool equalsIgnoringCase(std::string_view a, std::string_view b) {
    return std::equal(a.begin(), a.end(), b.begin(), b.end(),
                      [](char x, char y) { return lower(x) == lower(y); });
}

std::string replaceAll(std::string text, std::string_view from, std::string_view to) {
    if (from.empty() || text.find(from) == std::string::npos) return text;
    // What is put in is not searched again, so replacing a with aa comes to an end.
    return join(split(text, from), to);
}

// Takes one character off the front and returns it. The view must not be empty, because at least
// one byte is removed on each call.
char32_t takeCharacter(std::string_view& utf8) {
    // Past the end this reads 0, which is no continuation byte, so a sequence cut short counts as
    // invalid.
    const auto byte = [&](size_t at) { return at < utf8.size() ? static_cast<uint8_t>(utf8[at]) : 0u; };
    const uint32_t first = byte(0);
    // 0 marks bytes that cannot begin a character: continuation bytes, 0xC0 and 0xC1, which could
    // only start overlong forms, and all from 0xF5 up.
    const size_t length = first < 0x80   ? 1
                          : first < 0xC2 ? 0
                          : first < 0xE0 ? 2
                          : first < 0xF0 ? 3
                          : first < 0xF5 ? 4
                                         : 0;
    // The mask strips the length bits from the first byte, and each further byte adds six bits: E2
    // 82 AC goes from 2 to 0x82 to 0x20AC.
    char32_t character = length > 1 ? first & (0x7F >> length) : first;
    bool valid = length > 0;
    for (size_t i = 1; i < length; ++i) {
        valid = valid && (byte(i) & 0xC0) == 0x80;
        character = character << 6 | (byte(i) & 0x3F);
    }
    // Longer forms than needed, halves of surrogate pairs and what lies beyond the last character.
    static constexpr char32_t Least[] = {0, 0, 0x80, 0x800, 0x10000};
    valid = valid && character >= Least[length] && character <= 0x10FFFF &&
            (character < 0xD800 || character > 0xDFFF);
    // Invalid input costs one byte only, so a valid character right behind it is still found.
    utf8.remove_prefix(valid ? length : 1);
    return valid ? character : 0xFFFD;
}

// Writes the length bits and top bits first, then six bits per byte: 0xE9 becomes C3 A9.
void addCharacter(std::string& utf8, char32_t character) {
    const auto add = [&](uint32_t byte) { utf8 += static_cast<char>(byte); };
    if (character < 0x80) return add(character);
    if (character < 0x800) {
        add(0xC0 | character >> 6);
    } else {
        if (character < 0x10000) {
            add(0xE0 | character >> 12);
        } else {
            add(0xF0 | character >> 18);
            add(0x80 | (character >> 12 & 0x3F));
        }
        add(0x80 | (character >> 6 & 0x3F));
    }
    add(0x80 | (character & 0x3F));
}

int utf16Length(std::string_view utf8) {
    int length = 0;
    for (const char c : utf8) {
        const auto byte = static_cast<uint8_t>(c);
        // Continuation bytes do not count. A first byte from 0xF0 up begins a character beyond
        // 0xFFFF, which takes a surrogate pair in UTF-16 and so counts as two.
        if ((byte & 0xC0) != 0x80) length += byte >= 0xF0 ? 2 : 1;
    }
    return length;
}
