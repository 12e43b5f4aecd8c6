#pragma once
// For fields that only templates hold: they are read from one text and never written.
#include "core/base/Failure.h"
#include "core/base/JsonText.h"
#include "core/base/Record.h"

namespace detail {
inline std::string readText(JsonReader& reader) {
    std::string text;
    reader.readText(text);
    return text;
}
constexpr Kind readOnly(void (*read)(JsonReader&, void*)) {
    return {read, [](JsonWriter&, const void*) { fail("only templates hold such fields"); }, nullptr,
            [] { return static_cast<const Shape*>(nullptr); }};
}
}  // namespace detail
