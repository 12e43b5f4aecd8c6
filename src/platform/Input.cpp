/*
 * Collects input as it arrives and hands it out frame by frame. feed() only queues; in the input
 * phase beginFrame() makes the queue the events of this frame, and take() updates the state that
 * the queries read, so what they say of keys and pointer does not change in the middle of a frame.
 */
#include "platform/Input.h"

#include <set>

#include "core/base/Failure.h"
#include "core/base/Static.h"
#include "platform/Runtime.h"

namespace {
struct State {
    std::vector<InputEvent> arriving, events;
    std::set<Key> held, pressed;
    bool anyPressed = false;
    bool pointerPressed = false;
    bool isTyping = false;
    Vec2 pointer;
};
Static<State> state;

void take(const InputEvent& event) {
    switch (event.kind) {
        case InputEvent::PointerDown:
            state->anyPressed = true;
            if (event.pointer == 0) state->pointerPressed = true;
            [[fallthrough]];
        case InputEvent::PointerMove:
        case InputEvent::PointerUp:
            if (event.pointer == 0) state->pointer = event.position;
            break;
        case InputEvent::KeyDown:
            if (!state->held.insert(event.key).second) break;  // it only repeats
            state->pressed.insert(event.key);
            state->anyPressed = true;
            break;
        case InputEvent::KeyUp:
            // The key stays in pressed, so a tap that begins and ends within one frame is still
            // seen.
            state->held.erase(event.key);
            break;
        default:
            break;
    }
}

void beginFrame() {
    // Presses stay until a fixed step has run, so that code in fixed steps does not miss one that
    // fell between them. Frames without such a step may report the same press again; events() does
    // not.
    if (Runtime::get().hadFixedStep()) {
        state->pressed.clear();
        state->anyPressed = state->pointerPressed = false;
    }
    state->events = std::exchange(state->arriving, {});
    for (const InputEvent& event : state->events) take(event);
}
const PhaseHook hook(Phase::Input, 0, &beginFrame);
}  // namespace

bool Input::wentDown(Key key) {
    return state->pressed.contains(key);
}
bool Input::anyWentDown() {
    return state->anyPressed;
}
bool Input::pointerWentDown() {
    return state->pointerPressed;
}
Vec2 Input::pointerPosition() {
    return state->pointer;
}
bool Input::isDown(Key key) {
    return state->held.contains(key);
}

float Input::axis(std::string_view name) {
    const auto between = [](Key low, char lowLetter, Key high, char highLetter) {
        // Opposite directions held together cancel out: 1 - 1 = 0. An arrow and its letter
        // together still count as 1.
        return float(isDown(high) || isDown(Key(highLetter))) - float(isDown(low) || isDown(Key(lowLetter)));
    };
    if (name == "Horizontal") return between(Key::Left, 'a', Key::Right, 'd');
    if (name == "Vertical") return between(Key::Down, 's', Key::Up, 'w');
    fail("no axis is named " + std::string(name));
}

bool Input::isTyping() {
    return state->isTyping;
}
void Input::setTyping(bool typing) {
    state->isTyping = typing;
}

const std::vector<InputEvent>& Input::events() {
    return state->events;
}
void Input::feed(InputEvent event) {
    state->arriving.push_back(std::move(event));
}
