#pragma once
#include "core/DebugLog.h"
#include "core/EnumParser.h"

/// Reads the text of a trigger's value or of a modified field. A name that no member has gives the other
/// value.
template <class T>
T To(std::string_view value, T otherwise = T()) {
    if constexpr (std::is_enum_v<T>) {
        const std::string_view name = trim(value);
        if (name.empty() || equalsIgnoringCase(name, nameOf(T()))) return T();
        if (const auto member = detail::parseEnumText(detail::enumNames<T>(), name, false)) {
            return static_cast<T>(*member);
        }
        DebugLog::LogWarning("Undefined enum. EnumType=" + className(typeid(T).name()) +
                             ", Value=" + std::string(value));
        return otherwise;
    } else if constexpr (std::is_same_v<T, bool>) {
        return equalsIgnoringCase(value, "true");
    } else if constexpr (std::is_integral_v<T>) {
        return static_cast<T>(parseLong(value).value_or(0));
    } else {
        return T(value);
    }
}
