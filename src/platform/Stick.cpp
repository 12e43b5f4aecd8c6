/*
 * Turns a finger's position into a direction of at most length 1 and moves the knob along.
 * Pressing starts the hold, and release() ends it and puts everything back.
 */
#include "platform/Stick.h"

#include "platform/Element.h"
#include "platform/SceneObject.h"

COMPONENT(Stick);

namespace {
constexpr float Rest = 0.12f;  // a finger that barely moves steers nowhere
}

void Stick::describe(ComponentType& type) {
    type.REFERENCES(_base, _knob);
    type.FIELDS(floating);
}

void Stick::onCreated() {
    _home = _base->object().position();
}

void Stick::onPointerDown(const Pointer& pointer) {
    _isHeld = true;
    if (floating) {
        const Vec2 at = screenToLocal(*object().get<Element>(), pointer.position);
        // Has to happen before onDrag() measures from the base, so that a floating stick starts
        // near zero.
        _base->object().setPosition({at.x, at.y, _home.z});
    }
    onDrag(pointer);
}

void Stick::onDrag(const Pointer& pointer) {
    // After release() a finger that is still down steers nothing until it presses anew.
    if (!_isHeld) return;
    const float reach = _base->size().x / 2;
    Vec2 way = screenToLocal(*_base, pointer.position) * (1 / reach);
    if (way.length() > 1) way = way * (1 / way.length());
    // Below the threshold the value is zero, but the knob still follows.
    _value = way.length() < Rest ? Vec2() : way;
    _knob->object().setPosition({way.x * reach, way.y * reach, 0});
}

void Stick::release() {
    _isHeld = false;
    _value = {};
    _knob->object().setPosition({});
    _base->object().setPosition(_home);
}
