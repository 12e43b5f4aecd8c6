/*
 * Declares static log calls for texts, exceptions and numbers; the number templates turn their
 * value into text and call the text overload.
 */
#pragma once
#include <exception>
#include <string_view>

#include "core/base/Text.h"
#include "platform/Component.h"

/// The developers' log. The live build writes nothing.
class DebugLog : public Component {
public:
    static void Log(std::string_view text);
    static void LogWarning(std::string_view text);
    static void LogError(std::string_view text);
    static void LogError(const std::exception& failure);

    // Truths and single characters are arithmetic types too and come here.
    template <class Number>
    requires std::is_arithmetic_v<Number>
    static void Log(Number number) { Log(toText(number)); }
    template <class Number>
    requires std::is_arithmetic_v<Number>
    static void LogError(Number number) { LogError(toText(number)); }
};
