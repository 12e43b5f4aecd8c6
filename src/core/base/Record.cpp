/*
 * Turns the members a record names while describing itself into byte offsets, and collects the
 * tables that register themselves. Keys and references are looked up among the fields already
 * added, so a description must name its fields first.
 */
#include "core/base/Record.h"

#include "core/base/Failure.h"

const Shape::Field* Shape::find(std::string_view name) const {
    for (const Field& field : _fields) {
        if (field.name == name) return &field;
    }
    return nullptr;
}

// Cuts one name from the macro's argument text and moves the pointer past it: "Index, Grade" gives
// Index, then Grade on the next call.
std::string Shape::nextName(const char*& names) {
    while (*names == ' ' || *names == ',') ++names;
    const char* const start = names;
    while (*names && *names != ',' && *names != ' ') ++names;
    return {start, names};
}

void Shape::addField(std::string name, const void* field, const detail::Kind& kind) {
    if (find(name)) fail("a second field " + name);
    const auto offset = static_cast<const char*>(field) - static_cast<const char*>(_record);
    _fields.push_back({std::move(name), static_cast<size_t>(offset), &kind});
}

size_t Shape::fieldAt(const void* field) const {
    const auto offset = static_cast<const char*>(field) - static_cast<const char*>(_record);
    for (size_t i = 0; i < _fields.size(); ++i) {
        if (_fields[i].offset == static_cast<size_t>(offset)) return i;
    }
    fail("a key or reference that is no field");
}

namespace {
std::vector<const TableBase*>& tables() {
    // A static inside a function exists before its first use, so tables in other files can
    // register during static initialisation in whatever order they come.
    static std::vector<const TableBase*> all;
    return all;
}
}  // namespace

TableBase::TableBase(const char* name, const Shape& (*shape)()) : name(name), shape(shape) {
    tables().push_back(this);
}

const std::vector<const TableBase*>& TableBase::all() {
    return tables();
}
