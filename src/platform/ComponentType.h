#pragma once
#include <array>
#include <cstring>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "core/base/List.h"
#include "core/base/Record.h"
#include "core/base/Ref.h"
#include "core/base/Text.h"

class Component;
class Event;
class SceneObject;
template <class T>
class RowTemplate;

/// The one constant that a template may hand to an operation.
using Constant = std::variant<std::monostate, bool, int32_t, std::string>;

/// What a component class offers to templates, and what the engine needs to know of it.
/// The class says it once, in its .cpp:
///
///     COMPONENT(QuestWindow);
///     void QuestWindow::describe(ComponentType& type) {
///         Window::describe(type);
///         type.REFERENCES(_title, _rows);   // the elements "title" and "rows" below the window
///         type.OPTIONAL(_redDot);           // the same, but the template may go without
///         type.FIELDS(_columns);            // first values: columns="3"
///         type.EVENTS(onClaimed);           // happens to it: onClaimed="Close"
///         type.OPERATIONS(Claim, Close);    // can be bound to clicks and other events
///     }
///
/// A copy of an object takes over these members, and no other: each of its components begins as its class
/// does. What templates don't name but copies need is listed with `type.copied(_member)`.
class ComponentType {
public:
    enum Hook { FixedStep = 1, Frame = 2, Animate = 4, Draw = 8 };

    /// A member that refers to an object, a component or a row template of the same file; lists take all
    /// elements of the name, in the order of the tree. Copies point into the copy.
    struct Reference {
        enum Kind { One, List, Row };
        std::string name;
        size_t offset;
        Kind kind;
        bool isOptional;
        /// Puts the object itself, or its component of the wanted type; false when it has none.
        bool (*put)(void* member, SceneObject& object);
        void (*moveIntoCopy)(void* member);
    };
    /// A plain member with a first value. Templates write lists and records as JSON, all else as bare text.
    struct Field {
        std::string name;
        size_t offset;
        const detail::Kind* kind;
    };
    struct Operation {
        std::string name;
        size_t takes;                        // the kind of constant, as its index
        Constant (*read)(std::string_view);  // the constant as the template writes it
        std::function<void(Component&, const Constant&)> call;
    };
    /// A member of type Event: `onClick="Claim"`.
    struct EventMember {
        std::string name;
        size_t offset;
    };

    // Here and not inline, as all that each class would compile anew.
    ComponentType();
    ComponentType(ComponentType&&);
    ~ComponentType();

    std::string name;
    int hooks = 0;
    bool stepsFirst = false;
    bool inElement = false;  // its objects are elements of the user interface
    Component* (*create)() = nullptr;
    void* (*whole)(Component&) = nullptr;  // the address that offsets count from

    const Reference* reference(std::string_view name) const;
    const Field* field(std::string_view name) const;
    const Operation* operation(std::string_view name) const;
    const EventMember* event(std::string_view name) const;
    const std::vector<Reference>& references() const { return _references; }
    void copyMembers(const Component& from, Component& to) const;
    /// Makes what the copy refers to inside its template refer to the copy of that.
    void moveIntoCopy(Component& copy) const;

#define REFERENCES(...) addReferences(false, #__VA_ARGS__, __VA_ARGS__)
#define OPTIONAL(...) addReferences(true, #__VA_ARGS__, __VA_ARGS__)
    template <class... Members>
    void addReferences(bool optional, const char* names, Members&... members) {
        (addReference(nextName(names), optional, members), ...);
        copied(members...);
    }
#define EVENTS(...) addEvents(#__VA_ARGS__, __VA_ARGS__)
    template <class... Members>
    void addEvents(const char* names, Members&... members) {
        (add(EventMember{nextName(names), offsetOf(&members)}), ...);
        copied(members...);
    }
    // FIELDS is the same word that records use.
    template <class... Members>
    void fields(const char* names, Members&... members) {
        (add(Field{nextName(names), offsetOf(&members), &detail::kindOf<Members>()}), ...);
        copied(members...);
    }
    template <class... Members>
    void copied(Members&... members) {
        (add(Copied{offsetOf(&members), &copyMember<Members>}), ...);
    }
#define OPERATIONS(...) addOperations(#__VA_ARGS__, EACH_MEMBER(__VA_ARGS__))
    template <class... Operations>
    void addOperations(const char* names, Operations... operations) {
        (addOperation(nextName(names), operations), ...);
    }

    /// The type of a class, made at its first use.
    template <class T>
    static const ComponentType& of();
    /// A type by the name of its class, or null.
    static const ComponentType* named(std::string_view name);
    static bool enlist(std::string_view name, const ComponentType& (*type)());

private:
    static std::string nextName(const char*& names);  // without leading underscores
    size_t offsetOf(const void* member) const {
        return static_cast<const char*>(member) - static_cast<const char*>(_prototype);
    }
    template <class T>
    void addReference(std::string name, bool optional, Ref<T>& member);
    template <class T>
    void addReference(std::string name, bool optional, List<Ref<T>>& member);
    template <class T>
    void addReference(std::string name, bool optional, RowTemplate<T>& member);

    template <class T, class Result>
    void addOperation(std::string name, Result (T::*operation)()) {
        add(Operation{std::move(name), 0, nullptr, [operation](Component& component, const Constant&) {
                          (dynamic_cast<T&>(component).*operation)();
                      }});
    }
    template <class T, class Result, class Argument>
    void addOperation(std::string name, Result (T::*operation)(Argument)) {
        using Value = std::remove_cvref_t<Argument>;
        using Kept = std::conditional_t<std::is_enum_v<Value>, int32_t, Value>;
        add(Operation{std::move(name), Constant(Kept()).index(), &readConstant<Value>,
                      [operation](Component& component, const Constant& constant) {
                          (dynamic_cast<T&>(component).*operation)(Argument(std::get<Kept>(constant)));
                      }});
    }
    template <class Value>
    static Constant readConstant(std::string_view text);

    struct Copied {
        size_t offset;
        void (*copy)(void* to, const void* from);
    };
    void add(Reference&& reference);
    void add(Field&& field);
    void add(Operation&& operation);
    void add(EventMember&& event);
    void add(Copied&& member);

    template <class Member>
    static void copyMember(void* to, const void* from) {
        const auto& value = *static_cast<const Member*>(from);
        if constexpr (detail::isList<Member>) {
            *static_cast<Member*>(to) = value ? value.copy() : value;  // each its own
        } else {
            *static_cast<Member*>(to) = value;
        }
    }

    const void* _prototype = nullptr;  // only while the class describes itself
    std::vector<Reference> _references;
    std::vector<Field> _fields;
    std::vector<Operation> _operations;
    std::vector<EventMember> _events;
    std::vector<Copied> _copied;
};

template <class Value>
Constant ComponentType::readConstant(std::string_view text) {
    const auto checked = [&](const auto& value) -> Constant {
        if (!value) fail("\"" + std::string(text) + "\" is no constant for it");
        if constexpr (std::is_enum_v<Value>) {
            return static_cast<int32_t>(*value);
        } else {
            return *value;
        }
    };
    if constexpr (std::is_same_v<Value, std::string>) {
        return std::string(text);
    } else if constexpr (std::is_same_v<Value, bool>) {
        return checked(parseBool(text));
    } else if constexpr (std::is_enum_v<Value>) {
        return checked(enumNamed<Value>(text));
    } else {
        return checked(parseInt(text));
    }
}

// &Class::A, &Class::B ... for the class whose member function this stands in.
#define EACH_MEMBER(...) __VA_OPT__(EACH_AGAIN(EACH_AGAIN(EACH_AGAIN(EACH_ONE(__VA_ARGS__)))))
#define EACH_ONE(name, ...) \
    &std::remove_cvref_t<decltype(*this)>::name __VA_OPT__(, EACH_NEXT EACH_PARENS(__VA_ARGS__))
#define EACH_NEXT() EACH_ONE
#define EACH_PARENS ()
#define EACH_AGAIN(...) EACH_TWICE(EACH_TWICE(EACH_TWICE(__VA_ARGS__)))
#define EACH_TWICE(...) EACH_LAST(EACH_LAST(EACH_LAST(__VA_ARGS__)))
#define EACH_LAST(...) __VA_ARGS__

/// Makes a class known to templates by its name. Stands in the class's .cpp.
#define COMPONENT(Class)                                 \
    [[maybe_unused]] static const bool enlisted##Class = \
        ComponentType::enlist(#Class, &ComponentType::of<Class>)
