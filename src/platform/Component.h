#pragma once
#include <array>
#include <cstddef>
#include <cstring>

#include "core/base/Ref.h"
#include "platform/ComponentType.h"
#include "platform/Routine.h"

class SceneObject;

namespace detail {
/// Tells operations apart, whatever their class.
using OperationKey = std::array<std::byte, 2 * sizeof(void*)>;
template <class Operation>
OperationKey operationKey(Operation operation) {
    static_assert(sizeof(operation) == sizeof(OperationKey));
    OperationKey key;
    std::memcpy(&key, &operation, sizeof key);
    return key;
}
}  // namespace detail

/// A part of a scene object. Classes override the hooks that they need; the others cost nothing.
class Component : public Tracked {
public:
    Component() = default;
    Component(const Component&) = delete;  // copies of objects take over what the class describes
    virtual ~Component() = default;

    void describe(ComponentType&) {}

    SceneObject& object() const;
    const ComponentType& type() const { return *_type; }
    /// The object and all its parents are active.
    bool isShown() const { return _shown; }
    /// Its copy while copy() runs, else null. References inside a template are moved by it.
    Component* currentCopy() const { return _copy; }

    // Timed calls run on game time, also while the object is hidden, and end with it.
    // 0 or less means the next frame. Scheduling twice makes two calls.
    template <class T>
    void callLater(void (T::*operation)(), float seconds) {
        schedule(detail::operationKey(operation), caller(operation), seconds, -1);
    }
    template <class T>
    void callEvery(void (T::*operation)(), float first, float period) {
        schedule(detail::operationKey(operation), caller(operation), first, period);
    }
    /// Ends all calls of the operation on this component.
    template <class T>
    void cancelCall(void (T::*operation)()) {
        cancel(detail::operationKey(operation));
    }
    template <class T>
    bool isCallPending(void (T::*operation)()) const {
        return isPending(detail::operationKey(operation));
    }

    /// The first stretch runs inside this call. On a hidden owner nothing starts.
    RoutineHandle startRoutine(Routine routine);
    void stopRoutine(const RoutineHandle& routine);
    void stopRoutines();

protected:
    virtual void onCreated() {}    // once, before copy() returns or when first shown
    virtual void onShown() {}      // each time, after onCreated
    virtual void onStarted() {}    // once, before the first step or frame
    virtual void onFixedStep() {}  // every 0.02 s of game time, while shown
    virtual void onFrame() {}      // every frame, while shown
    virtual void onAnimate() {}    // the engine's own: after all game code of the frame
    virtual void onHidden() {}     // each time, also before the end of a shown object
    virtual void onDestroyed() {}
    virtual void onAppPaused(bool) {}
    virtual void onAppFocus(bool) {}
    virtual void onAppQuit() {}
    // The engine's own, hidden or not: the layout of elements hangs on them.
    virtual void onParentChanged() {}
    virtual void onChildrenChanged() {}  // others, another order, shown or hidden, another size

private:
    friend class SceneObject;
    friend class Runtime;
    friend class ComponentType;
    using Caller = void (*)(Component&, const detail::OperationKey&);
    template <class T>
    static Caller caller(void (T::*)()) {
        return [](Component& component, const detail::OperationKey& key) {
            void (T::*operation)();
            std::memcpy(&operation, &key, sizeof key);
            (static_cast<T&>(component).*operation)();
        };
    }
    void schedule(const detail::OperationKey& key, Caller caller, float first, float period);
    void cancel(const detail::OperationKey& key);
    bool isPending(const detail::OperationKey& key) const;

    SceneObject* _object = nullptr;
    const ComponentType* _type = nullptr;
    mutable Component* _copy = nullptr;  // only while copy() runs
    int32_t _timedCalls = 0;
    int32_t _routines = 0;
    bool _shown = false;
    bool _created = false;
    bool _started = false;
    bool _doomed = false;
};
