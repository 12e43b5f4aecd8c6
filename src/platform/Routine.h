#pragma once
#include <coroutine>
#include <cstdint>
#include <exception>
#include <functional>

#include "core/base/Shared.h"

class Component;
class Routine;

namespace detail {
/// One running routine. It stays until it has suspended, even when it stops itself.
struct Running {
    enum class For { Frame, GameTime, RealTime, Condition };
    std::coroutine_handle<> coroutine;
    For waitsFor = For::Frame;
    double until = 0;
    std::function<bool()> condition;
    bool inside = false;  // its code is on the call stack now
    bool stopped = false;
    std::exception_ptr failure;
    Running() = default;
    Running(const Running&) = delete;
    ~Running() { end(); }
    void end();
};
}  // namespace detail

// Awaited in routines. They hold only numbers: the compiler ends temporaries of awaitables twice.
struct Wait {
    float seconds;
};
struct WaitReal {
    float seconds;
};
struct NextFrame {};

/// A piece of code that goes on over many frames:
///
///     Routine Panel::Fade(float seconds) {
///         for (float t = 0; t < seconds; t += Time::frame()) {
///             _image->color.a = 1 - t / seconds;
///             co_await NextFrame();
///         }
///     }
///     startRoutine(Fade(0.5f));
///
/// It ends when its component is hidden or destroyed. Parameters go by value, no capturing lambdas.
class Routine {
public:
    struct promise_type {
        detail::Running* running = nullptr;  // it holds this coroutine, not the other way round

        Routine get_return_object() {
            Shared<detail::Running> made = New;
            made->coroutine = std::coroutine_handle<promise_type>::from_promise(*this);
            running = made.get();
            return Routine(made);
        }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { running->failure = std::current_exception(); }

        std::suspend_always await_transform(Wait wait);
        std::suspend_always await_transform(WaitReal wait);
        std::suspend_always await_transform(NextFrame);
        /// Another routine: goes on in the first frame after its end.
        std::suspend_always await_transform(const class RoutineHandle& other);
    };

private:
    friend class Component;
    explicit Routine(Shared<detail::Running> running) : _running(std::move(running)) {}
    Shared<detail::Running> _running;
};

/// Names a started routine, to stop it or to wait for it.
class RoutineHandle {
public:
    RoutineHandle() = default;
    bool isRunning() const;
    explicit operator bool() const { return isRunning(); }

private:
    friend class Component;
    friend struct Routine::promise_type;
    explicit RoutineHandle(Shared<detail::Running> running) : _running(std::move(running)) {}
    Shared<detail::Running> _running;
};
