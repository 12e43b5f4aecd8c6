/*
 * Chooses at compile time, from the type of a field, how it is read from JSON and written back.
 * kindOf packs the choice into one constant set of functions on untyped pointers, which Shape
 * keeps for each field. readField and writeField call themselves for what lists, optionals and
 * shared handles contain, and pass records to the reader or writer together with their Shape. A
 * type takes the first branch that fits, so the order of the branches matters.
 */
#pragma once
// How each type that a record can hold is read from JSON and written.
#include "core/base/Failure.h"
#include "core/base/JsonText.h"
#include "core/base/Record.h"
#include "core/base/Text.h"

namespace detail {
template <class T>
concept IsRecord = requires(T& record, Shape& shape) {
    record.describe(shape);
};
template <class T>
inline constexpr bool isList = false;
template <class T>
inline constexpr bool isList<List<T>> = true;
template <class T>
inline constexpr bool isShared = false;
template <class T>
inline constexpr bool isShared<Shared<T>> = true;
template <class T>
inline constexpr bool isOptional = false;
template <class T>
inline constexpr bool isOptional<std::optional<T>> = true;

/// Types of the engine layer, such as colours and pictures, say beside their class how they are written:
/// `void readValue(JsonReader&, Color&)`. They are never written out.
template <class T>
concept ReadsItself = requires(JsonReader& reader, T& field) {
    readValue(reader, field);
};

// Plain values are assigned only when the reader yields one; otherwise the field keeps what it
// held, such as the default from its struct.
template <class T>
void readField(JsonReader& reader, T& field) {
    if constexpr (ReadsItself<T>) {
        // Asked first, so that a type with its own readValue uses it even if it would also fit a
        // later branch.
        readValue(reader, field);
    } else if constexpr (std::is_same_v<T, bool>) {
        if (const auto value = reader.readBool()) field = *value;
    } else if constexpr (std::is_same_v<T, float>) {
        if (const auto value = reader.readFloat()) field = *value;
    } else if constexpr (std::is_same_v<T, double>) {
        if (const auto value = reader.readDouble()) field = *value;
    } else if constexpr (std::is_integral_v<T>) {
        // Whole numbers are written as int64_t, which cannot hold the upper half of an unsigned
        // 64-bit type, so such fields do not compile.
        static_assert(sizeof(T) < 8 || std::is_signed_v<T>);
        using Limits = std::numeric_limits<T>;
        if (const auto value = reader.readWhole(Limits::min(), Limits::max())) field = static_cast<T>(*value);
    } else if constexpr (std::is_enum_v<T>) {
        // Only enums with an enumMembers overload can be read by name; the others go straight to
        // the number below.
        if constexpr (requires { enumMembers(T()); }) {
            if (reader.isAtName()) {
                std::string name;
                reader.readText(name);
                const auto named = enumNamed<T>(name);
                if (!named) reader.failHere("no member is called \"" + name + "\"");
                field = *named;
                return;
            }
        }
        // Starting from the present value keeps the enum unchanged when the reader yields no
        // number.
        auto number = static_cast<std::underlying_type_t<T>>(field);
        readField(reader, number);
        field = static_cast<T>(number);
    } else if constexpr (std::is_same_v<T, std::string>) {
        reader.readText(field);
    } else if constexpr (std::is_same_v<T, JsonValue>) {
        reader.readValue(field);
    } else if constexpr (isOptional<T>) {
        // The optional is set before its content is read, so it holds a default T even if the
        // inner read assigns nothing.
        readField(reader, field.emplace());
    } else if constexpr (isList<T>) {
        // A new list each time, so that the elements read do not join those already there.
        field = New;
        reader.readList([&] {
            typename T::Value element{};
            // A null element keeps its place as a default value: [1, null, 3] read into whole
            // numbers gives 1, 0, 3.
            if (!reader.skipNull()) readField(reader, element);
            field.add(std::move(element));
        });
    } else if constexpr (isShared<T>) {
        field = New;
        readField(reader, *field);
    } else {
        static_assert(IsRecord<T>, "a record needs `void describe(Shape&)`");
        reader.readRecord(&field, Shape::of<T>());
    }
}

template <class T>
void writeField(JsonWriter& writer, const T& field) {
    if constexpr (ReadsItself<T>) {
        // kindOf needs a writer for each type it serves, so this branch has to compile and can
        // fail only when it is called.
        fail("such values are only read");
    } else if constexpr (std::is_enum_v<T> || (std::is_integral_v<T> && !std::is_same_v<T, bool>)) {
        // Enums go out as numbers, even those that can be read by name. A bool is kept out of this
        // branch so that it reaches the writer as a bool.
        writer.write(static_cast<int64_t>(field));
    } else if constexpr (std::is_same_v<T, std::string>) {
        writer.write(std::string_view(field));
    } else if constexpr (isOptional<T>) {
        if (field) return writeField(writer, *field);
        std::is_same_v<T, std::optional<std::string>> ? writer.write(std::string_view()) : writer.writeNull();
    } else if constexpr (isList<T>) {
        // A list that is none is written as an empty one, in keeping with how a missing list is
        // read.
        writer.writeList(field ? field : T(New), [&](const auto& element) { writeField(writer, element); });
    } else if constexpr (isShared<T>) {
        field ? writeField(writer, *field) : writer.writeNull();
    } else if constexpr (IsRecord<T>) {
        writer.writeRecord(&field, Shape::of<T>());
    } else {
        writer.write(field);
    }
}

// Looks through lists and shared handles to the record inside: a list of shared records gives the
// shape of the record, a list of numbers gives null.
template <class T>
const Shape* shapeOf() {
    if constexpr (isList<T>) {
        return shapeOf<typename T::Value>();
    } else if constexpr (isShared<T>) {
        return shapeOf<std::remove_cvref_t<decltype(*std::declval<T>())>>();
    } else if constexpr (IsRecord<T>) {
        return &Shape::of<T>();
    } else {
        return nullptr;
    }
}

template <class T>
const Kind& kindOf() {
    // Static, because each Shape::Field keeps a pointer to it. The shape is stored as a function
    // and not called here: a record that holds a list of its own type would otherwise ask for its
    // Shape while that is still being made.
    static constexpr Kind kind = {
        [](JsonReader& reader, void* field) { readField(reader, *static_cast<T*>(field)); },
        [](JsonWriter& writer, const void* field) { writeField(writer, *static_cast<const T*>(field)); },
        // A missing list reads as an empty one.
        [] {
            using Complete = void (*)(void*);
            if constexpr (isList<T>) {
                return Complete([](void* field) {
                    auto& list = *static_cast<T*>(field);
                    if (!list) list = New;
                });
            } else {
                return Complete(nullptr);
            }
        }(),
        &shapeOf<T>};
    return kind;
}
}  // namespace detail
