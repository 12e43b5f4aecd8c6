/*
 * Reads JSON in a single pass and writes it back. The reader moves _at through the text: peek
 * skips blanks, open and next walk lists and objects, and the read methods take one value each.
 * Records are filled in place by their Shape, while JsonValue trees are built by readValue. All
 * nesting levels share _depth and _first, so each loop over open and next must clear _first after
 * an element and lower _depth at its end. The writer only appends to _text.
 */
#include "core/base/JsonText.h"

#include <cctype>
#include <charconv>
#include <cmath>

#include "core/base/Failure.h"
#include "core/base/Json.h"
#include "core/base/Text.h"

namespace {
// Far deeper than any data, far less than the stack bears.
constexpr int DeepestNesting = 200;

bool isBlank(char c) {
    return c == ' ' || c == '\n' || c == '\r' || c == '\t';
}
bool isDigit(char c) {
    return c >= '0' && c <= '9';
}
}  // namespace

// Finds line and column by walking again from the start, which costs nothing until something
// fails. Bytes of the form 10xxxxxx continue a UTF-8 character and add no column.
void JsonReader::failHere(std::string_view what) const {
    int line = 1;
    int column = 1;
    for (const char* c = _begin; c != _at; ++c) {
        if (*c == '\n') {
            ++line;
            column = 1;
        } else if ((*c & 0xC0) != 0x80) {
            ++column;
        }
    }
    fail("JSON, line " + std::to_string(line) + ", column " + std::to_string(column) + ": " +
         std::string(what));
}

void JsonReader::skipBlanks() {
    while (_at != _end && isBlank(*_at)) ++_at;
}

char JsonReader::peek() {
    skipBlanks();
    return _at == _end ? '\0' : *_at;
}

bool JsonReader::skipWord(std::string_view word) {
    // peek comes first because it moves _at past the blanks. The word must not be empty, and what
    // follows it is left to the next step: in "nullx" the x is still to be read.
    if (peek() != word.front() || !std::string_view(_at, _end - _at).starts_with(word)) return false;
    _at += word.size();
    return true;
}

bool JsonReader::isAtName() {
    // Only looks and leaves the quote unread. The cast matters because isalpha is undefined for
    // negative values.
    return peek() == '"' && _end - _at > 1 && std::isalpha(static_cast<unsigned char>(_at[1]));
}
bool JsonReader::skipNull() {
    return skipWord("null");
}

void JsonReader::finish() {
    // peek also gives 0 for a zero byte within the text, so the position is compared as well.
    if (peek() || _at != _end) failHere("more text after the end");
}

void JsonReader::open(char bracket) {
    if (peek() != bracket) failHere(bracket == '[' ? "a list was expected" : "an object was expected");
    // The readers call themselves for nested values, so this bounds the stack: 200 levels pass,
    // the next one fails.
    if (++_depth > DeepestNesting) failHere("nested too deeply");
    ++_at;
    _first = true;
}

bool JsonReader::next(char bracket) {
    const char c = peek();
    if (c == bracket) {
        ++_at;
        return false;
    }
    // Before the first element no comma is due. In [[], 1] the inner list sets _first again, and
    // the outer loop clears it before it asks for the comma. After a comma an element must follow:
    // for [1,] this returns true, and readValue then fails at the bracket.
    if (_first) return true;
    if (c != ',') failHere(std::string("',' or '") + bracket + "' was expected");
    ++_at;
    return true;
}

std::string_view JsonReader::readPlainText() {
    if (peek() != '"') failHere("a text was expected");
    const char* const start = ++_at;
    while (_at != _end && *_at != '"' && *_at != '\\' && static_cast<uint8_t>(*_at) >= ' ') ++_at;
    // A text without escapes is returned as a view of the source, with nothing copied. The length
    // is taken before _at steps over the closing quote.
    if (_at != _end && *_at == '"') return {start, static_cast<size_t>(_at++ - start)};

    // An escape, a control character or the end stopped the quick walk. What was passed so far is
    // copied, and the rest is added piece by piece.
    _unescaped.assign(start, _at);
    while (true) {
        if (_at == _end) failHere("a text without an end");
        const char c = *_at;
        if (c == '"') break;
        if (static_cast<uint8_t>(c) < ' ') failHere("a control character in a text");
        ++_at;
        if (c == '\\') {
            readEscape(_unescaped);
        } else {
            _unescaped += c;
        }
    }
    ++_at;
    return _unescaped;
}

void JsonReader::readEscape(std::string& text) {
    constexpr std::string_view letters = "\"\\/bfnrt";
    constexpr std::string_view meanings = "\"\\/\b\f\n\r\t";
    // At the end c is 0, which is not among the letters, so it fails below as an unknown escape.
    const char c = _at == _end ? '\0' : *_at;
    if (const size_t letter = letters.find(c); letter != std::string_view::npos) {
        ++_at;
        text += meanings[letter];
        return;
    }
    if (c != 'u') failHere("an unknown escape");
    ++_at;
    uint32_t code = readHex();
    if (code >= 0xD800 && code < 0xDC00 && _end - _at >= 6 && _at[0] == '\\' && _at[1] == 'u') {
        const char* const second = _at;
        _at += 2;
        const uint32_t low = readHex();
        if (low >= 0xDC00 && low < 0xE000) {
            code = 0x10000 + ((code - 0xD800) << 10) + (low - 0xDC00);
        } else {
            // The second escape was no low half, so it is left to be read as a character of its
            // own.
            _at = second;
        }
    }
    // A half without its partner is no character and becomes U+FFFD, the replacement character.
    addCharacter(text, code >= 0xD800 && code < 0xE000 ? 0xFFFD : code);
}

uint32_t JsonReader::readHex() {
    uint32_t code = 0;
    const char* const end = _end - _at < 4 ? _end : _at + 4;
    const auto [after, error] = std::from_chars(_at, end, code, 16);
    // from_chars stops at the first character that is no hexadecimal digit and takes no sign or
    // 0x, so anything short of four digits ends elsewhere.
    if (after != _at + 4) failHere("four hexadecimal digits were expected");
    _at = after;
    return code;
}

// Checks only the grammar and returns the digits as a view; the callers convert them. 01, .5 and
// 1. are all refused.
std::string_view JsonReader::readNumber() {
    peek();
    const char* const start = _at;
    const auto skipDigits = [&] {
        if (_at == _end || !isDigit(*_at)) failHere("a number was expected");
        while (_at != _end && isDigit(*_at)) ++_at;
    };
    if (_at != _end && *_at == '-') ++_at;
    if (_at != _end && *_at == '0') {
        ++_at;
        if (_at != _end && isDigit(*_at)) failHere("a number that begins with 0");
    } else {
        skipDigits();
    }
    if (_at != _end && *_at == '.') {
        ++_at;
        skipDigits();
    }
    if (_at != _end && (*_at == 'e' || *_at == 'E')) {
        ++_at;
        if (_at != _end && (*_at == '+' || *_at == '-')) ++_at;
        skipDigits();
    }
    return {start, static_cast<size_t>(_at - start)};
}

std::optional<bool> JsonReader::readBool() {
    if (skipWord("true")) return true;
    if (skipWord("false")) return false;
    // Of a bare number only the text 0 is false, so 1 is true.
    if (peek() != '"') return readNumber() != "0";
    const std::string_view text = readPlainText();
    if (trim(text).empty()) return std::nullopt;
    const auto value = parseBool(text);
    if (!value) failHere("neither true nor false");
    return value;
}

std::optional<int64_t> JsonReader::readWhole(int64_t least, int64_t most) {
    const bool quoted = peek() == '"';
    // peek has already skipped the blanks, so this is where the value begins. A failure goes back
    // here to report its position, not the one after it.
    const char* const start = _at;
    const std::string_view text = quoted ? trim(readPlainText()) : readNumber();
    if (text.empty()) return std::nullopt;
    std::optional<int64_t> value = parseLong(text);
    if (!value) {
        // 5.0 and 1E3 are whole numbers too.
        const auto real = parseDouble(text);
        // Casting a double outside the range of int64_t is undefined, hence the bound; NaN fails
        // the comparison too.
        if (real && std::abs(*real) < 0x1p63) value = static_cast<int64_t>(*real);
    }
    if (!value || *value < least || *value > most) {
        _at = start;
        failHere("no whole number from " + std::to_string(least) + " to " + std::to_string(most));
    }
    return value;
}

template <class Number>
std::optional<Number> JsonReader::readReal() {
    const bool quoted = peek() == '"';
    const char* const start = _at;
    const std::string_view text = quoted ? trim(readPlainText()) : readNumber();
    if (text.empty()) return std::nullopt;
    std::optional<Number> value;
    if constexpr (std::is_same_v<Number, float>) {
        // Parsed as a float at once, since going through double could round twice.
        value = parseFloat(text);
    } else {
        value = parseDouble(text);
    }
    if (!value) {
        _at = start;
        failHere("a number was expected");
    }
    return value;
}
std::optional<float> JsonReader::readFloat() {
    return readReal<float>();
}
std::optional<double> JsonReader::readDouble() {
    return readReal<double>();
}

void JsonReader::readText(std::string& text) {
    switch (peek()) {
        case '"':
            text = readPlainText();
            return;
        case 't':
        case 'f':
            // At t or f readBool either gives a value or throws, so there is always something to
            // dereference.
            text = toText(*readBool());
            return;
        default:
            text = readNumber();
    }
}

std::string_view JsonReader::readName() {
    const std::string_view name = readPlainText();
    if (peek() != ':') failHere("':' was expected");
    ++_at;
    return name;
}

void JsonReader::readRecord(void* record, const Shape& shape) {
    const std::vector<Shape::Field>& fields = shape.fields();
    size_t expected = 0;  // members mostly come in declared order
    for (open('{'); next('}'); _first = false) {
        const std::string_view name = readName();
        // Tries the field after the last one found before it searches. With fields a, b, c and a
        // text holding a and c, the guess b misses, find gives c, and expected becomes 3.
        const Shape::Field* field =
            expected < fields.size() && fields[expected].name == name ? &fields[expected] : shape.find(name);
        if (!field) {
            skipValue();
            continue;
        }
        expected = field - fields.data() + 1;
        // A null leaves the field with the value it had.
        if (!skipNull()) field->kind->read(*this, static_cast<char*>(record) + field->offset);
    }
    --_depth;
    // Runs after the whole object is read, and also for fields that the text did not mention.
    for (const Shape::Field& field : fields) {
        if (field.kind->complete) field.kind->complete(static_cast<char*>(record) + field.offset);
    }
}

void JsonReader::skipValue() {
    switch (peek()) {
        case '"':
            readPlainText();
            return;
        case '[':
            // Skipped values go through the same steps as read ones, so bad JSON or deep nesting
            // fails here too.
            readList([this] { skipValue(); });
            return;
        case '{':
            for (open('{'); next('}'); _first = false) {
                readName();
                skipValue();
            }
            --_depth;
            return;
        default:
            if (!skipWord("true") && !skipWord("false") && !skipNull()) readNumber();
    }
}

void JsonReader::readValue(JsonValue& value) {
    using Kind = JsonValue::Kind;
    switch (peek()) {
        case '"':
            value._kind = Kind::Text;
            value._text = readPlainText();
            return;
        case '[':
            value._kind = Kind::List;
            // The reference to the new element stays valid, as reading it adds only to its own
            // lists.
            readList([&] { readValue(value._items.emplace_back()); });
            return;
        case '{':
            value._kind = Kind::Object;
            for (open('{'); next('}'); _first = false) {
                // Copied because the name may be a view of _unescaped, which reading the value can
                // overwrite.
                std::string name(readName());
                readValue(value._members.emplace_back(std::move(name), JsonValue()).second);
            }
            --_depth;
            return;
        case 't':
        case 'f':
            value._kind = Kind::Bool;
            value._text = skipWord("true") ? "true" : "false";
            // What is not "true" was noted as "false" and still has to prove it.
            if (value._text == "false" && !skipWord("false")) failHere("no value");
            return;
        default:
            if (skipNull()) return;
            value._kind = Kind::Number;
            value._text = readNumber();
    }
}

void JsonWriter::write(bool value) {
    _text += value ? "true" : "false";
}
void JsonWriter::write(int64_t value) {
    // The longest value, -9223372036854775808, takes 20 characters.
    char digits[24];
    _text.append(digits, std::to_chars(digits, digits + sizeof digits, value).ptr);
}
// The shortest text that reads as the same number again.
template <class Number>
void JsonWriter::writeReal(Number value) {
    // JSON has no NaN or infinity.
    if (!std::isfinite(value)) return writeNull();
    char digits[40];
    _text.append(digits, std::to_chars(digits, digits + sizeof digits, value).ptr);
}
void JsonWriter::write(float value) {
    writeReal(value);
}
void JsonWriter::write(double value) {
    writeReal(value);
}

void JsonWriter::write(std::string_view text) {
    _text += '"';
    for (const char c : text) {
        if (c == '"' || c == '\\') {
            _text += '\\';
            _text += c;
        } else if (static_cast<uint8_t>(c) >= ' ') {
            _text += c;
        } else if (c >= '\b' && c <= '\r' && c != '\v') {
            _text += '\\';
            _text += "btn\vfr"[c - '\b'];
        } else {
            constexpr char hex[] = "0123456789abcdef";
            _text += "\\u00";
            _text += hex[c >> 4];
            _text += hex[c & 15];
        }
    }
    _text += '"';
}

void JsonWriter::writeRecord(const void* record, const Shape& shape) {
    char before = '{';
    for (const Shape::Field& field : shape.fields()) {
        // Gives the opening bracket for the first field and a comma for each later one. Without
        // fields it is still '{' after the loop, which then writes the bracket.
        _text += std::exchange(before, ',');
        write(std::string_view(field.name));
        _text += ':';
        field.kind->write(*this, static_cast<const char*>(record) + field.offset);
    }
    if (before == '{') _text += '{';
    _text += '}';
}

void JsonWriter::write(const JsonValue& value) {
    using Kind = JsonValue::Kind;
    switch (value._kind) {
        case Kind::Null:
            return writeNull();
        case Kind::Bool:
        case Kind::Number:
            // Numbers go out with the digits they came with, so 1.50 stays 1.50.
            _text += value._text;
            return;
        case Kind::Text:
            // A std::string converts to string_view and to JsonValue alike, so the overload has to
            // be chosen here.
            return write(std::string_view(value._text));
        case Kind::List:
            return writeList(value._items, [this](const JsonValue& item) { write(item); });
        case Kind::Object: {
            char before = '{';
            for (const auto& [name, member] : value._members) {
                _text += std::exchange(before, ',');
                write(std::string_view(name));
                _text += ':';
                write(member);
            }
            if (before == '{') _text += '{';
            _text += '}';
        }
    }
}
