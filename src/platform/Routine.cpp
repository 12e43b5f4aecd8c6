#include "platform/Routine.h"

#include "platform/Runtime.h"

namespace detail {
void Running::end() {
    if (coroutine) std::exchange(coroutine, nullptr).destroy();
}
}  // namespace detail

using detail::Running;

std::suspend_always Routine::promise_type::await_transform(Wait wait) {
    running->waitsFor = Running::For::GameTime;
    running->until = Time::now() + wait.seconds;
    return {};
}
std::suspend_always Routine::promise_type::await_transform(WaitReal wait) {
    running->waitsFor = Running::For::RealTime;
    running->until = Time::nowReal() + wait.seconds;
    return {};
}
std::suspend_always Routine::promise_type::await_transform(NextFrame) {
    running->waitsFor = Running::For::Frame;
    return {};
}
std::suspend_always Routine::promise_type::await_transform(const RoutineHandle& other) {
    running->waitsFor = Running::For::Condition;
    running->condition = [other] { return !other.isRunning(); };
    return {};
}

bool RoutineHandle::isRunning() const {
    return _running && !_running->stopped && _running->coroutine && !_running->coroutine.done();
}
