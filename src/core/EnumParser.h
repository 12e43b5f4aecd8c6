#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "core/base/Enum.h"

namespace detail {
/// A member, a number, or several members joined by commas, which are combined.
std::optional<int32_t> parseEnumText(const EnumNames& names, std::string_view text, bool ignoreCase);
[[noreturn]] void failEnumText(std::string_view text);
}  // namespace detail

/// Reads the enum members that tables write as texts.
struct EnumParser {
    /// A text that names no member throws.
    template <class T>
    static T Parse(std::string_view input) {
        const auto value = detail::parseEnumText(detail::enumNames<T>(), input, false);
        if (!value) detail::failEnumText(input);
        return static_cast<T>(*value);
    }
};
