/*
 * Holds what classes describe of themselves and finds it by name, and keeps the register of
 * classes. Members are stored as offsets, so one description serves all components of its class.
 * For a copy, copyMembers() comes first and moveIntoCopy() then redirects the references, which
 * until then point into the template.
 */
#include "platform/ComponentType.h"

#include <map>

#include "platform/Event.h"

namespace {
std::map<std::string, const ComponentType& (*)(), std::less<>>& classes() {
    // Made at first use, because COMPONENT enlists from static initializers of other .cpp files,
    // whose order is not fixed.
    static std::map<std::string, const ComponentType& (*)(), std::less<>> all;
    return all;
}

template <class Entry>
const Entry* findNamed(const std::vector<Entry>& all, std::string_view name) {
    // The first entry of a name wins.
    for (const Entry& entry : all) {
        if (entry.name == name) return &entry;
    }
    return nullptr;
}
}  // namespace

ComponentType::ComponentType() = default;
ComponentType::ComponentType(ComponentType&&) = default;
ComponentType::~ComponentType() = default;

void ComponentType::add(Reference&& reference) {
    _references.push_back(std::move(reference));
}
void ComponentType::add(Field&& field) {
    _fields.push_back(std::move(field));
}
void ComponentType::add(Operation&& operation) {
    _operations.push_back(std::move(operation));
}
void ComponentType::add(EventMember&& event) {
    _events.push_back(std::move(event));
}
void ComponentType::add(Copied&& member) {
    _copied.push_back(member);
}

const ComponentType::Reference* ComponentType::reference(std::string_view name) const {
    return findNamed(_references, name);
}
const ComponentType::Field* ComponentType::field(std::string_view name) const {
    return findNamed(_fields, name);
}
const ComponentType::Operation* ComponentType::operation(std::string_view name) const {
    return findNamed(_operations, name);
}

const ComponentType::EventMember* ComponentType::event(std::string_view name) const {
    return findNamed(_events, name);
}

void ComponentType::copyMembers(const Component& from, Component& to) const {
    if (_copied.empty()) return;
    // whole() gives the address of the complete class, from which the offsets count. The cast only
    // serves its signature; from is not written.
    const char* members = static_cast<const char*>(whole(const_cast<Component&>(from)));
    char* copies = static_cast<char*>(whole(to));
    for (const Copied& member : _copied) member.copy(copies + member.offset, members + member.offset);
}

void ComponentType::moveIntoCopy(Component& copy) const {
    if (_references.empty() && _events.empty()) return;
    char* members = static_cast<char*>(whole(copy));
    for (const Reference& reference : _references) reference.moveIntoCopy(members + reference.offset);
    for (const EventMember& event : _events) {
        // Relies on EVENTS being given members of type Event and nothing else.
        reinterpret_cast<Event*>(members + event.offset)->moveIntoCopy();
    }
}

bool ComponentType::enlist(std::string_view name, const ComponentType& (*type)()) {
    // False if the name is taken; the first class keeps it.
    return classes().emplace(name, type).second;
}
const ComponentType* ComponentType::named(std::string_view name) {
    const auto found = classes().find(name);
    // Calling the stored function is what builds the type, so a class that is never asked for is
    // not described.
    return found == classes().end() ? nullptr : &found->second();
}

// Takes one name off the text that the macros make of their arguments and moves the pointer behind
// it: "_title, _rows" gives "title", then "rows". Underscores inside a name stay.
std::string ComponentType::nextName(const char*& names) {
    while (*names == ' ' || *names == ',' || *names == '_') ++names;
    const char* first = names;
    while (*names && *names != ',' && *names != ' ') ++names;
    return std::string(first, names);
}
