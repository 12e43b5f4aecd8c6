/*
 * Flips its value on a click and switches up to two objects to match.
 */
#include "platform/Toggle.h"

#include "platform/SceneObject.h"

COMPONENT(Toggle);

void Toggle::describe(ComponentType& type) {
    type.OPTIONAL(_mark, _offMark);
    type.FIELDS(interactable, _value);
    type.EVENTS(onChange);
}

void Toggle::setValue(bool value) {
    if (value == _value) return;
    _value = value;
    show();
    // Comes last, so listeners find the value and the marks already changed.
    onChange.happen(*this, value);
}

void Toggle::show() {
    if (_mark) _mark->setActive(_value);
    if (_offMark) _offMark->setActive(!_value);
}

void Toggle::onPointerClick(const Pointer&) {
    if (interactable) setValue(!_value);
}
