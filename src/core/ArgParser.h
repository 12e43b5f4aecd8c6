#pragma once
#include "core/EnumParser.h"
#include "core/base/List.h"
#include "core/base/Text.h"

/// A key and its value.
struct ArgList {
    std::string argKey;
    std::string argValue;
};

/// Reads the arguments of skill operations by their position. What is missing gives the default.
struct ArgParser {
    template <class TValue>
    static bool HasValue(const List<TValue>& values, int index) {
        return values && index < values.count();
    }

    /// Without the blanks around.
    template <class TValue>
    static std::string GetValueString(const List<TValue>& values, int index) {
        if (!HasValue(values, index)) return {};
        if constexpr (std::is_arithmetic_v<TValue>) {
            return toText(values[index]);
        } else {
            return std::string(trim(values[index]));
        }
    }
    template <class TValue>
    static int32_t GetValueInt(const List<TValue>& values, int index, int32_t defaultValue) {
        return parseInt(GetValueString(values, index)).value_or(defaultValue);
    }
    template <class TValue>
    static int64_t GetValueLong(const List<TValue>& values, int index, int64_t defaultValue) {
        return parseLong(GetValueString(values, index)).value_or(defaultValue);
    }
    template <class TValue>
    static bool GetValueBool(const List<TValue>& values, int index, bool defaultValue) {
        const std::string text = GetValueString(values, index);
        return text.empty() ? defaultValue : equalsIgnoringCase(text, "true");
    }
    /// In any case of letters. A text that names no member gives the value 0.
    template <class TEnum, class TValue>
    static TEnum GetValueEnum(const List<TValue>& values, int index, TEnum defaultValue) {
        const std::string text = GetValueString(values, index);
        if (text.empty()) return defaultValue;
        return static_cast<TEnum>(detail::parseEnumText(detail::enumNames<TEnum>(), text, true).value_or(0));
    }

    /// Whether the number is one of "1:5:9".
    template <class TValue>
    static bool HasValueInt(const List<TValue>& values, int index, int32_t value) {
        return HasValueInt(GetValueString(values, index), value);
    }
    static bool HasValueInt(std::string_view stringValue, int32_t value);
};
