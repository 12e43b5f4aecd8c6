/*
 * Keeps the component's side of timed calls and routines, whose lists belong to Runtime.
 * _timedCalls counts this component's entries, so that cancel() and isPending() needn't search
 * when there are none.
 */
#include "platform/Component.h"

#include "platform/Log.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

SceneObject& Component::object() const {
    if (!_object) fail("the component is on no object");
    return *_object;
}

void Component::schedule(const detail::OperationKey& key, Caller caller, float first, float period) {
    if (_doomed) return;
    Runtime& runtime = Runtime::get();
    runtime._calls.push_back(
        {this, key, caller, runtime._now + std::max(0.0f, first), period, ++runtime._callOrder});
    ++_timedCalls;
}

void Component::cancel(const detail::OperationKey& key) {
    if (!_timedCalls) return;
    for (auto& call : Runtime::get()._calls) {
        if (call.component.get() != this || call.key != key) continue;
        // The entry is emptied, not erased, so the list keeps its size and order.
        call.component = nullptr;
        --_timedCalls;
    }
}

bool Component::isPending(const detail::OperationKey& key) const {
    if (!_timedCalls) return false;
    const auto& calls = Runtime::get()._calls;
    return std::any_of(calls.begin(), calls.end(),
                       [&](const auto& call) { return call.component.get() == this && call.key == key; });
}

RoutineHandle Component::startRoutine(Routine routine) {
    if (!_shown || _doomed) {
        logWarning("a routine of a hidden " + _type->name + " was not started");
        return {};
    }
    Runtime& runtime = Runtime::get();
    ++_routines;
    Runtime::StartedRoutine started{this, routine._running};
    // Listed before its first stretch runs, and resumed through a local copy, as that stretch may
    // start further routines and make the list grow.
    runtime._routines.push_back(started);
    runtime.resume(started);
    return RoutineHandle(routine._running);
}

void Component::stopRoutine(const RoutineHandle& routine) {
    // Only marks it; nothing is destroyed here, so a routine may stop itself.
    if (routine._running) routine._running->stopped = true;
}

void Component::stopRoutines() {
    Runtime::get().stopRoutines(*this);
}
