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

class Component;
class SceneObject;

/// The one constant that a template may hand to an operation.
using Constant = std::variant<std::monostate, bool, int32_t, std::string>;

/// What a component class offers to templates, and what the engine needs to know of it.
/// The class says it once, in its .cpp:
///
///     COMPONENT(QuestWindow);
///     void QuestWindow::describe(ComponentType& type) {
///         Window::describe(type);
///         type.REFERENCES(_title, _rows);   // set by name in the template: "title", "rows"
///         type.FIELDS(_columns);            // first values: "columns"
///         type.OPERATION(Claim);            // can be bound to clicks and other events
///     }
class ComponentType {
public:
    enum Hook { FixedStep = 1, Frame = 2, Animate = 4, Draw = 8 };

    /// A member that refers to an object or component of the same template. Copies point into the copy.
    struct Reference {
        std::string name;
        size_t offset;
        bool isList;
        /// Puts the object itself, or its component of the wanted type; false when it has none.
        bool (*put)(void* member, SceneObject& object);
        void (*moveIntoCopy)(void* member);
        void (*clear)(void* member);
    };
    /// A plain member with a first value. Templates write lists and records as JSON, all else as bare text.
    struct Field {
        std::string name;
        size_t offset;
        const detail::Kind* kind;
    };
    struct Operation {
        std::string name;
        size_t constant;  // index into Constant of what it takes
        std::function<void(Component&, const Constant&)> call;
    };

    std::string name;
    int hooks = 0;
    bool stepsFirst = false;
    Component* (*create)() = nullptr;
    Component* (*copy)(const Component&) = nullptr;
    void* (*whole)(Component&) = nullptr;  // the address that offsets count from

    const Reference* reference(std::string_view name) const;
    const Field* field(std::string_view name) const;
    const Operation* operation(std::string_view name) const;
    const std::vector<Reference>& references() const { return _references; }

#define REFERENCES(...) addReferences(#__VA_ARGS__, __VA_ARGS__)
    template <class... Members>
    void addReferences(const char* names, Members&... members) {
        (addReference(nextName(names), members), ...);
    }
    // FIELDS is the same word that records use.
    template <class... Members>
    void fields(const char* names, Members&... members) {
        (_fields.push_back({nextName(names), offsetOf(&members), &detail::kindOf<Members>()}), ...);
    }
#define OPERATION(Name) addOperation(#Name, &std::remove_cvref_t<decltype(*this)>::Name)
    template <class T, class Result>
    void addOperation(std::string name, Result (T::*operation)()) {
        _operations.push_back({std::move(name), 0, [operation](Component& component, const Constant&) {
                                   (dynamic_cast<T&>(component).*operation)();
                               }});
    }
    template <class T, class Result, class Argument>
    void addOperation(std::string name, Result (T::*operation)(Argument)) {
        using Value = std::conditional_t<std::is_enum_v<Argument>, int32_t, std::remove_cvref_t<Argument>>;
        _operations.push_back({std::move(name), Constant(Value()).index(),
                               [operation](Component& component, const Constant& constant) {
                                   (dynamic_cast<T&>(component).*
                                    operation)(Argument(std::get<Value>(constant)));
                               }});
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
    void addReference(std::string name, Ref<T>& member);
    template <class T>
    void addReference(std::string name, List<Ref<T>>& member);

    const void* _prototype = nullptr;  // only while the class describes itself
    std::vector<Reference> _references;
    std::vector<Field> _fields;
    std::vector<Operation> _operations;
};

/// Makes a class known to templates by its name. Stands in the class's .cpp.
#define COMPONENT(Class)                                 \
    [[maybe_unused]] static const bool enlisted##Class = \
        ComponentType::enlist(#Class, &ComponentType::of<Class>)
