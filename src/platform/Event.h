#pragma once
#include <functional>
#include <vector>

#include "platform/ComponentType.h"

/// Something that happens to an element: a click, a new value. Templates bind operations to it, code adds
/// what it wants to be told.
class Event {
public:
    Event() = default;
    /// One that tells a value: `Event onTextChanged = Event::telling<std::string>();`
    template <class T>
    static Event telling() {
        Event event;
        event._tells = Constant(T()).index();
        return event;
    }
    size_t tells() const { return _tells; }

    /// `button->onClick.add(*this, &QuestRow::Claim)`: ends with its component.
    template <class T>
    void add(T& component, void (T::*operation)()) {
        add([component = Ref<T>(&component), operation] {
            if (component) (component.get()->*operation)();
        });
    }
    void add(std::function<void()> operation);
    /// Also forgets what the template bound.
    void clear();

    /// Calls all in their order; each is guarded. Bound operations that take a value get this one, unless
    /// the template gave them a constant.
    void happen(const Component& at, const Constant& value = {}) const;

    /// An operation of the nearest component around the event that offers it, or of `target`.
    struct Binding {
        Ref<Component> target;
        const ComponentType* type;  // of the component, or null: any
        std::string operation;
        Constant constant;
    };
    void bind(Binding binding);
    /// References inside a template are moved into its copy.
    void moveIntoCopy();

private:
    size_t _tells = 0;  // the kind of its value, as the index of a Constant
    std::vector<Binding> _bindings;
    std::vector<std::function<void()>> _operations;
};
