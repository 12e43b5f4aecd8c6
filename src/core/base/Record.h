#pragma once
#include <cstddef>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "core/base/List.h"
#include "core/base/Shared.h"

class JsonReader;
class JsonWriter;
class Shape;

namespace detail {
/// How one type of field is read and written; the code for JSON itself is compiled once.
struct Kind {
    void (*read)(JsonReader&, void* field);
    void (*write)(JsonWriter&, const void* field);
    void (*complete)(void* field);  // after its record was read; null when there is nothing to do
    const Shape* (*shape)();        // of the nested records, or null
};
template <class T>
const Kind& kindOf();

void readJson(std::string_view text, void* value, const Kind& kind);
std::string writeJson(const void* value, const Kind& kind);
}  // namespace detail

/// What a record says of itself, once, beside its struct:
///
///     void ItemData::describe(Shape& shape) {
///         shape.FIELDS(Index, Grade, ItemCode, SkillStoneIndex);
///         shape.key(Index);
///         shape.refers(SkillStoneIndex, "SkillStoneTable");
///     }
///
/// JSON is read and written by it in this order, and the check of all tables walks it.
class Shape {
public:
    struct Field {
        std::string name;
        size_t offset;
        const detail::Kind* kind;
    };
    /// A field that holds the key of a row elsewhere; 0 and the empty text refer to nothing.
    struct Reference {
        size_t field;
        std::string table;
        std::string column;  // empty: the key of that table
    };

#define FIELDS(...) fields(#__VA_ARGS__, __VA_ARGS__)
    template <class... Fields>
    void fields(const char* names, Fields&... fields) {
        (addField(nextName(names), &fields, detail::kindOf<Fields>()), ...);
    }
    /// One whose name is put together: the slots of a row, for example.
    template <class T>
    void field(std::string name, T& field) {
        addField(std::move(name), &field, detail::kindOf<T>());
    }
    template <class... Fields>
    void key(const Fields&... fields) {
        (_key.push_back(fieldAt(&fields)), ...);
    }
    template <class T>
    void refers(const T& field, std::string table, std::string column = "") {
        _references.push_back({fieldAt(&field), std::move(table), std::move(column)});
    }

    const std::vector<Field>& fields() const {
        return _fields;
    }
    const std::vector<size_t>& key() const {
        return _key;
    }
    const std::vector<Reference>& references() const {
        return _references;
    }
    const Field* find(std::string_view name) const;

    template <class T>
    static const Shape& of() {
        static const Shape shape = [] {
            T record{};
            Shape all;
            all._record = &record;
            record.describe(all);
            return all;
        }();
        return shape;
    }

private:
    static std::string nextName(const char*& names);
    void addField(std::string name, const void* field, const detail::Kind& kind);
    size_t fieldAt(const void* field) const;

    const void* _record = nullptr;  // only while it is described
    std::vector<Field> _fields;
    std::vector<size_t> _key;
    std::vector<Reference> _references;
};

/// Names the table whose rows are these records, so that the check of all tables finds it:
/// `static const Table<ItemData> table("ItemTable");` beside `describe`.
class TableBase {
public:
    TableBase(const char* name, const Shape& (*shape)());
    const char* const name;
    const Shape& (*const shape)();
    static const std::vector<const TableBase*>& all();
};
template <class T>
class Table : public TableBase {
public:
    explicit Table(const char* name) : TableBase(name, &Shape::of<T>) {}
};

#include "core/base/RecordKinds.h"
