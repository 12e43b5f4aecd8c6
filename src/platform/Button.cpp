/*
 * Turns pointer events into a pressed flag, which onAnimate follows frame by frame with tint,
 * picture and scale. Clicks pass on to onClick only while interactable.
 */
#include "platform/Button.h"

#include "platform/Image.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

COMPONENT(Button);

namespace {
constexpr float PressTime = 0.06f;
constexpr float PressedSize = 0.95f;
constexpr Color Plain{1, 1, 1, 1}, Pressed{0.86f, 0.84f, 0.9f, 1}, Off{0.55f, 0.52f, 0.62f, 1};
}  // namespace

void Button::describe(ComponentType& type) {
    type.FIELDS(interactable, down);
    type.EVENTS(onClick);
}

void Button::onCreated() {
    _picture = object().get<Image>();
}

void Button::onAnimate() {
    if (_picture) {
        _picture->tint = !interactable ? Off : down ? Plain : lerp(Plain, Pressed, _pressed);
        _picture->instead = _isPressed && interactable ? down : nullptr;
    }
    const float wanted = _isPressed && interactable ? 1 : 0;
    if (_pressed == wanted) return;
    const float step = Time::frameReal() / PressTime;
    // At most one step towards the goal: a frame of 0.03 s moves it by 0.5, and the clamp keeps it
    // from overshooting.
    show(std::clamp(wanted, _pressed - step, _pressed + step));
}

void Button::onHidden() {
    _isPressed = false;
    if (_pressed > 0) show(0);
}

void Button::show(float pressed) {
    // Only at rest is the scale the element's own; taken later, the shrinking would add up.
    if (_pressed == 0) _size = object().scale();
    _pressed = pressed;
    object().setScale(_size * (1 + (PressedSize - 1) * pressed));
}

void Button::onPointerClick(const Pointer&) {
    if (interactable) onClick.happen(*this);
}
