#pragma once
#include <string>

#include "core/base/Enum.h"
#include "core/base/Json.h"
#include "core/base/Text.h"

/// How the text of a template becomes the first value of a field. A type of the engine layer's own offers
/// `static std::optional<T> parse(std::string_view)`; lists and records are written as JSON.
template <class T>
void readFieldText(const std::string& text, T& field) {
    const auto take = [&](const auto& value) {
        if (!value) fail("\"" + text + "\" cannot be read");
        field = *value;
    };
    if constexpr (std::is_same_v<T, std::string>) {
        field = text;
    } else if constexpr (std::is_same_v<T, bool>) {
        take(parseBool(text));
    } else if constexpr (std::is_same_v<T, int32_t>) {
        take(parseInt(text));
    } else if constexpr (std::is_same_v<T, int64_t>) {
        take(parseLong(text));
    } else if constexpr (std::is_same_v<T, float>) {
        take(parseFloat(text));
    } else if constexpr (std::is_enum_v<T>) {
        take(enumNamed<T>(text));
    } else if constexpr (requires { T::parse(text); }) {
        take(T::parse(text));
    } else {
        field = fromJson<T>(text);
    }
}
