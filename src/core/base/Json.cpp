/*
 * Joins typed values and JSON text, and holds the tree for JSON of unknown shape. readJson and
 * writeJson make a reader or writer and let the value's Kind drive it. In a JsonValue truths,
 * numbers and texts all live in _text, and the typed getters check the kind before they convert
 * it.
 */
#include "core/base/Json.h"

#include "core/base/Failure.h"

namespace detail {
void readJson(std::string_view text, void* value, const Kind& kind) {
    JsonReader reader(text);
    kind.read(reader, value);
    // Without this, text after a complete value would go unnoticed.
    reader.finish();
}

std::string writeJson(const void* value, const Kind& kind) {
    JsonWriter writer;
    kind.write(writer, value);
    return writer.take();
}
}  // namespace detail

JsonValue parseJson(std::string_view text) {
    return fromJson<JsonValue>(text);
}

namespace {
void check(const JsonValue& value, JsonValue::Kind kind) {
    // In the order of JsonValue::Kind, whose number is the index here.
    static constexpr const char* names[] = {"null", "truth", "number", "text", "list", "object"};
    if (value.kind() == kind) return;
    fail(std::string("a JSON ") + names[int(value.kind())] + " where a " + names[int(kind)] +
         " was expected");
}
}  // namespace

JsonValue::JsonValue(bool value) : _kind(Kind::Bool), _text(value ? "true" : "false") {}
JsonValue::JsonValue(int64_t value) : _kind(Kind::Number), _text(std::to_string(value)) {}
JsonValue::JsonValue(double value) : _kind(Kind::Number), _text(toJson(value)) {
    // NaN and the infinities are written as null, so such a value becomes a null instead of a
    // number.
    if (_text == "null") _kind = Kind::Null;
}
JsonValue::JsonValue(std::string text) : _kind(Kind::Text), _text(std::move(text)) {}

JsonValue JsonValue::list() {
    JsonValue value;
    value._kind = Kind::List;
    return value;
}
JsonValue JsonValue::object() {
    JsonValue value;
    value._kind = Kind::Object;
    return value;
}

bool JsonValue::asBool() const {
    check(*this, Kind::Bool);
    return _text == "true";
}
int64_t JsonValue::asInt() const {
    check(*this, Kind::Number);
    // Converts from the kept digits, not through a double, which could not hold every 64-bit
    // number exactly.
    return fromJson<int64_t>(_text);
}
double JsonValue::asDouble() const {
    check(*this, Kind::Number);
    return fromJson<double>(_text);
}
const std::string& JsonValue::asText() const {
    check(*this, Kind::Text);
    return _text;
}
const std::vector<JsonValue>& JsonValue::items() const {
    check(*this, Kind::List);
    return _items;
}
const std::vector<std::pair<std::string, JsonValue>>& JsonValue::members() const {
    check(*this, Kind::Object);
    return _members;
}

const JsonValue& JsonValue::at(std::string_view name) const {
    const JsonValue* member = find(name);
    if (!member) fail("no JSON member " + std::string(name));
    return *member;
}
const JsonValue* JsonValue::find(std::string_view name) const {
    // members() checks the kind, so a value that is no object throws here too instead of giving
    // null. Of members with the same name the first is found.
    for (const auto& [each, member] : members()) {
        if (each == name) return &member;
    }
    return nullptr;
}

void JsonValue::add(JsonValue item) {
    check(*this, Kind::List);
    _items.push_back(std::move(item));
}
void JsonValue::set(std::string_view name, JsonValue value) {
    check(*this, Kind::Object);
    for (auto& [each, member] : _members) {
        if (each == name) {
            // A replaced member keeps its place in the order; only a new name goes to the end.
            member = std::move(value);
            return;
        }
    }
    _members.emplace_back(name, std::move(value));
}
