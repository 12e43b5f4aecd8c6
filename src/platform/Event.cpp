/*
 * Runs what is attached to an event: first the bindings, then the added functions, in the order
 * each list was filled. happen looks for a binding's component at call time, so one without a
 * target can find a different component at each call.
 */
#include "platform/Event.h"

#include "platform/Log.h"
#include "platform/SceneObject.h"

void Event::add(std::function<void()> operation) {
    _operations.push_back(std::move(operation));
}
void Event::bind(Binding binding) {
    _bindings.push_back(std::move(binding));
}
void Event::clear() {
    _bindings.clear();
    _operations.clear();
}

void Event::happen(const Component& at, const Constant& value) const {
    if (_bindings.empty() && _operations.empty()) return;
    // What is called may change the event, or end it together with its object.
    const auto bindings = _bindings;
    const auto operations = _operations;
    const Ref<SceneObject> place = &at.object();
    for (const Binding& binding : bindings) {
        guarded(binding.operation, [&] {
            Component* component = binding.target.get();
            if (!component && place) {
                component = place->offering(binding.operation, binding.type);
            }
            if (!component) fail("nothing offers " + binding.operation);
            const ComponentType::Operation& operation = *component->type().operation(binding.operation);
            // Index 0 means that the binding brings no constant, so the event's own value goes in.
            operation.call(*component, binding.constant.index() ? binding.constant : value);
        });
    }
    for (const auto& operation : operations) guarded("an event", operation);
}

void Event::moveIntoCopy() {
    for (Binding& binding : _bindings) {
        // A target without a current copy keeps pointing where it did.
        if (Component* copy = binding.target ? binding.target->currentCopy() : nullptr) binding.target = copy;
    }
}
