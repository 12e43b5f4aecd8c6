#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/base/List.h"
#include "core/base/Record.h"

/// A JSON value of unknown shape. Objects keep the order of their members.
class JsonValue {
public:
    enum class Kind { Null, Bool, Number, Text, List, Object };

    JsonValue() = default;
    JsonValue(bool value);
    JsonValue(int64_t value);
    JsonValue(int value) : JsonValue(int64_t(value)) {}
    JsonValue(double value);
    JsonValue(std::string text);
    JsonValue(const char* text) : JsonValue(std::string(text)) {}
    static JsonValue list();
    static JsonValue object();

    Kind kind() const { return _kind; }
    bool isNull() const { return _kind == Kind::Null; }

    // Each throws when the value is of another kind.
    bool asBool() const;
    int64_t asInt() const;
    double asDouble() const;
    const std::string& asText() const;
    const std::vector<JsonValue>& items() const;
    const std::vector<std::pair<std::string, JsonValue>>& members() const;

    /// A member of an object; `at` throws when it is missing, `find` gives null.
    const JsonValue& at(std::string_view name) const;
    const JsonValue* find(std::string_view name) const;

    void add(JsonValue item);
    void set(std::string_view name, JsonValue value);

private:
    friend class JsonReader;
    friend class JsonWriter;

    Kind _kind = Kind::Null;
    std::string _text;  // numbers keep their digits, so that 64-bit values stay exact
    std::vector<JsonValue> _items;
    std::vector<std::pair<std::string, JsonValue>> _members;
};

/// Text that is not JSON throws, and so does the empty text.
JsonValue parseJson(std::string_view text);

/// A record, a number, a text, or a List of them, read by the description of the record.
template <class T>
T fromJson(std::string_view text) {
    T value{};
    detail::readJson(text, &value, detail::kindOf<T>());
    return value;
}
template <class T>
std::string toJson(const T& value) {
    return detail::writeJson(&value, detail::kindOf<T>());
}
