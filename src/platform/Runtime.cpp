#include "platform/Runtime.h"

#include <mutex>

#include "core/base/Static.h"
#include "platform/Log.h"
#include "platform/SceneObject.h"

namespace {
constexpr double LongestFrame = 0.3;
// Sums of 0.02, and seconds given as floats, miss a moment by a rounding error.
constexpr double Rounding = 1e-4;

struct PhaseWork {
    Phase phase;
    int order;
    void (*work)();
};
std::vector<PhaseWork>& phases() {
    static std::vector<PhaseWork> all;
    return all;
}

std::mutex answersLock;
std::vector<std::function<void()>> answers;
}  // namespace

PhaseHook::PhaseHook(Phase phase, int order, void (*work)()) {
    auto& all = phases();
    const auto place = std::upper_bound(all.begin(), all.end(), order,
                                        [](int order, const PhaseWork& each) { return order < each.order; });
    all.insert(place, {phase, order, work});
}

void answerLater(std::function<void()> answer) {
    const std::lock_guard lock(answersLock);
    answers.push_back(std::move(answer));
}

float Time::frame() {
    const Runtime& runtime = Runtime::get();
    return runtime._inStep ? static_cast<float>(Step) : runtime._frame;
}
float Time::frameReal() {
    return Runtime::get()._frameReal;
}
float Time::partOfStep() {
    return static_cast<float>(std::clamp(Runtime::get()._unstepped / Step, 0.0, 1.0));
}
double Time::now() {
    return Runtime::get()._now;
}
double Time::nowReal() {
    return Runtime::get()._nowReal;
}
float Time::scale() {
    return Runtime::get()._scale;
}
void Time::setScale(float scale) {
    Runtime::get()._scale = scale;
}

// ---- components with hooks

void Runtime::HookList::add(Component& component) {
    // Whoever arrives during a walk joins it afterwards, so that places do not shift.
    if (walked) {
        arriving.push_back(&component);
        return;
    }
    auto place = all.end();
    if (component._type->stepsFirst) {
        place = std::find_if(all.begin(), all.end(),
                             [](Component* each) { return each && !each->_type->stepsFirst; });
    }
    all.insert(place, &component);
}

void Runtime::HookList::remove(Component& component) {
    // A hole instead of a shift: a walk may be under way. The next walk closes it.
    for (auto* list : {&all, &arriving}) {
        const auto found = std::find(list->rbegin(), list->rend(), &component);
        if (found != list->rend()) *found = nullptr;
    }
}

template <class Call>
void Runtime::HookList::walk(Call call) {
    walked = true;
    bool holes = false;
    for (size_t i = 0; i < all.size(); ++i) {
        Component* component = all[i];
        if (!component) {
            holes = true;
        } else if (component->_shown && component->_started && !component->_doomed) {
            call(*component);
        }
    }
    walked = false;
    if (holes) std::erase(all, nullptr);
    for (Component* component : arriving) {
        if (component) add(*component);
    }
    arriving.clear();
}

Runtime::Runtime() : _top(SceneObject::createTemplate("top")) {
    _top->_template = false;
    _top->_shown = true;
}

Runtime& Runtime::get() {
    static Runtime& runtime = *new Runtime;  // outlives every static object that may still refer to it
    return runtime;
}

void Runtime::add(Component& component) {
    const int hooks = component._type->hooks;
    if (hooks & ComponentType::FixedStep) _steppers.add(component);
    if (hooks & ComponentType::Frame) _framers.add(component);
    if (hooks & ComponentType::Animate) _animators.add(component);
}

void Runtime::remove(Component& component) {
    if (!component._created) return;
    const int hooks = component._type->hooks;
    if (hooks & ComponentType::FixedStep) _steppers.remove(component);
    if (hooks & ComponentType::Frame) _framers.remove(component);
    if (hooks & ComponentType::Animate) _animators.remove(component);
}

void Runtime::startPending() {
    // Starting one component may create others: they are started in the same go.
    for (size_t i = 0; i < _starting.size(); ++i) {
        const Ref<Component> component = _starting[i];
        if (!component || component->_doomed || component->_started || !component->_shown) continue;
        component->_started = true;
        guarded(component->_type->name, "::onStarted", [&] { component->onStarted(); });
    }
    // Hidden ones come back when they are shown.
    std::erase_if(_starting, [](const Ref<Component>& component) {
        return !component || component->_started || !component->_shown;
    });
}

// ---- the frame

void Runtime::frame(double realSeconds) {
    runPhase(Phase::Input);

    double game = realSeconds * _scale;
    _unstepped += game;
    if (_unstepped > LongestFrame) {
        game -= _unstepped - LongestFrame;
        _unstepped = LongestFrame;
    }
    _frame = static_cast<float>(std::max(0.0, game));
    _frameReal = static_cast<float>(realSeconds);
    _nowReal += realSeconds;

    startPending();
    _stepsInFrame = 0;
    while (_unstepped + Rounding >= Time::Step) {
        _unstepped -= Time::Step;
        fixedStep();
        startPending();
    }
    _now += _frame;

    _framers.walk([](Component& component) {
        guarded(component._type->name, "::onFrame", [&] { component.onFrame(); });
    });
    if (_scale > 0) makeTimedCalls();
    goOnWithRoutines();
    deliverAnswers();

    runPhase(Phase::Animate);
    _animators.walk([](Component& component) {
        guarded(component._type->name, "::onAnimate", [&] { component.onAnimate(); });
    });
    endDoomed();
    runPhase(Phase::Draw);
    runPhase(Phase::FrameEnd);
}

void Runtime::fixedStep() {
    _inStep = true;
    ++_stepsInFrame;
    _steppers.walk([](Component& component) {
        guarded(component._type->name, "::onFixedStep", [&] { component.onFixedStep(); });
    });
    _inStep = false;
}

void Runtime::runPhase(Phase phase) {
    for (const PhaseWork& each : phases()) {
        if (each.phase == phase) guarded("a service of the frame", each.work);
    }
}

void Runtime::makeTimedCalls() {
    const uint64_t lastOrder = _callOrder;  // what is scheduled from now on waits for the next frame
    while (true) {
        size_t next = _calls.size();
        for (size_t i = 0; i < _calls.size(); ++i) {
            const TimedCall& call = _calls[i];
            if (call.order > lastOrder || call.due > _now + Rounding || !call.component) continue;
            if (next == _calls.size() ||
                std::tie(call.due, call.order) < std::tie(_calls[next].due, _calls[next].order)) {
                next = i;
            }
        }
        if (next == _calls.size()) break;
        TimedCall call = _calls[next];
        if (call.period < 0) {
            _calls[next].component = nullptr;
            --call.component->_timedCalls;
        } else {
            // At most once a frame, and always on its own rhythm.
            const double missed =
                call.period > 0 ? std::floor((_now + Rounding - call.due) / call.period) : 0;
            _calls[next].due += call.period * (missed + 1);
            if (call.period <= 0) _calls[next].due = _now;
            _calls[next].order = ++_callOrder;
        }
        if (call.component->_doomed) continue;
        guarded(call.component->_type->name, "'s timed call",
                [&] { call.caller(*call.component, call.key); });
    }
    std::erase_if(_calls, [](const TimedCall& call) { return !call.component; });
}

void Runtime::goOnWithRoutines() {
    const size_t count = _routines.size();  // routines started from now on wait for the next frame
    for (size_t i = 0; i < count; ++i) {
        StartedRoutine routine = _routines[i];
        detail::Running& running = *routine.running;
        if (running.stopped || !running.coroutine || running.inside) continue;
        switch (running.waitsFor) {
            case detail::Running::For::Frame:
                break;
            case detail::Running::For::GameTime:
                if (_scale <= 0 || running.until > _now + Rounding) continue;
                break;
            case detail::Running::For::RealTime:
                if (running.until > _nowReal + Rounding) continue;
                break;
            case detail::Running::For::Condition:
                if (!running.condition()) continue;
                break;
        }
        resume(routine);
    }
    std::erase_if(_routines, [](const StartedRoutine& routine) {
        detail::Running& running = *routine.running;
        if (running.inside || (running.coroutine && !running.stopped && routine.owner)) return false;
        running.end();
        if (routine.owner) --routine.owner->_routines;
        return true;
    });
}

void Runtime::resume(StartedRoutine& routine) {
    const StartedRoutine held = routine;  // the list may move while its code runs
    detail::Running& running = *held.running;
    running.inside = true;
    running.coroutine.resume();
    running.inside = false;
    if (running.failure) {
        try {
            std::rethrow_exception(std::exchange(running.failure, nullptr));
        } catch (const std::exception& failure) {
            reportFailure(held.owner ? held.owner->_type->name + "'s routine" : "a routine", failure);
        }
    }
    if (running.coroutine.done() || running.stopped) running.end();
}

void Runtime::stopRoutines(Component& owner) {
    if (!owner._routines) return;
    for (StartedRoutine& routine : _routines) {
        if (routine.owner.get() == &owner) routine.running->stopped = true;
    }
}

void Runtime::deliverAnswers() {
    std::vector<std::function<void()>> arrived;
    {
        const std::lock_guard lock(answersLock);
        arrived.swap(answers);
    }
    for (const auto& answer : arrived) guarded("an answer", answer);
}

// ---- the end of objects

void Runtime::endDoomed() {
    for (size_t i = 0; i < _doomedLater.size();) {
        if (_doomedLater[i].first > _now + Rounding) {
            ++i;
            continue;
        }
        const Ref<SceneObject> object = _doomedLater[i].second;
        _doomedLater.erase(_doomedLater.begin() + i);
        if (object) SceneObject::destroy(object);
    }
    // Their last hooks may destroy others.
    for (size_t i = 0; i < _doomed.size(); ++i) {
        const Ref<SceneObject> object = _doomed[i];
        if (object) object->end();
    }
    _doomed.clear();
}

void Runtime::endScene() {
    for (const auto& object : _top->_children) {
        if (!object->_kept) SceneObject::destroy(object.get());
    }
    endDoomed();
}

void Runtime::tellAll(const char* what, const std::function<void(Component&)>& tell) {
    for (Component* component : _top->allInChildren<Component>()) {
        if (component->_created && !component->_doomed) {
            guarded(component->_type->name, what, [&] { tell(*component); });
        }
    }
}
void Runtime::appPaused(bool paused) {
    tellAll("::onAppPaused", [=](Component& component) { component.onAppPaused(paused); });
}
void Runtime::appFocus(bool focus) {
    tellAll("::onAppFocus", [=](Component& component) { component.onAppFocus(focus); });
}
void Runtime::appQuit() {
    tellAll("::onAppQuit", [](Component& component) { component.onAppQuit(); });
}

void resetProcess() {
    Runtime& runtime = Runtime::get();
    runtime._routines.clear();
    runtime._calls.clear();
    runtime._starting.clear();
    runtime._top->_children.clear();
    runtime._steppers = runtime._framers = runtime._animators = {};
    runtime._doomed.clear();
    runtime._doomedLater.clear();
    runtime._now = runtime._nowReal = runtime._unstepped = 0;
    runtime._frame = runtime._frameReal = 0;
    runtime._scale = 1;
    runtime._stepsInFrame = 0;
    runtime._callOrder = 0;
    {
        const std::lock_guard lock(answersLock);
        answers.clear();
    }
    detail::resetStatics();
}
