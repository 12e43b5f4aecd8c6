#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

class JsonValue;
class Shape;

/// Walks a JSON text once, from front to end, and puts what it reads straight into fields.
/// What is not JSON, or not what was asked for, throws with its line and column.
class JsonReader {
public:
    explicit JsonReader(std::string_view text)
        : _begin(text.data()), _at(text.data()), _end(text.data() + text.size()) {}

    /// Steps over a null, if one comes next.
    bool skipNull();
    /// A text that begins with a letter comes next: the name of an enum's member.
    bool isAtName();

    // Numbers and truths are also read from texts that hold them; the empty text there is none.
    std::optional<bool> readBool();
    std::optional<int64_t> readWhole(int64_t least, int64_t most);
    std::optional<float> readFloat();
    std::optional<double> readDouble();
    /// A text; of a number, its digits.
    void readText(std::string& text);
    std::string readText() {
        std::string text;
        readText(text);
        return text;
    }

    /// Reads "[a, b]": the operation reads one element.
    template <class Operation>
    void readList(Operation&& readElement) {
        for (open('['); next(']'); _first = false) readElement();
        --_depth;
    }
    void readRecord(void* record, const Shape& shape);
    void readValue(JsonValue& value);
    void skipValue();
    /// Only blanks may follow.
    void finish();

    [[noreturn]] void failHere(std::string_view what) const;

private:
    void skipBlanks();
    char peek();  // the next character that is not blank, 0 at the end
    void open(char bracket);
    bool next(char bracket);  // steps to the next element, or over the closing bracket
    std::string_view readName();
    std::string_view readNumber();
    std::string_view readPlainText();  // valid until the next one is read
    void readEscape(std::string& text);
    uint32_t readHex();
    bool skipWord(std::string_view word);
    template <class Number>
    std::optional<Number> readReal();

    const char* const _begin;
    const char* _at;
    const char* const _end;
    int _depth = 0;
    bool _first = false;  // of the list or object that was opened last
    std::string _unescaped;
};

/// Writes JSON without blanks.
class JsonWriter {
public:
    void write(bool value);
    void write(int64_t value);
    void write(float value);
    void write(double value);
    void write(std::string_view text);
    void writeNull() { _text += "null"; }
    void writeRecord(const void* record, const Shape& shape);
    void write(const JsonValue& value);
    template <class Elements, class Operation>
    void writeList(const Elements& elements, Operation&& writeElement) {
        _text += '[';
        bool first = true;
        for (const auto& element : elements) {
            if (!first) _text += ',';
            first = false;
            writeElement(element);
        }
        _text += ']';
    }

    std::string take() { return std::move(_text); }

private:
    template <class Number>
    void writeReal(Number value);
    std::string _text;
};
