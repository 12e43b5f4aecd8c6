/*
 * Keeps a value within a range and shows it through the anchors of an optional fill and handle.
 * Input and code both end in setValue(), which redraws and then raises onChange, but only for a
 * real change.
 */
#include "platform/Slider.h"

#include "platform/Element.h"
#include "platform/SceneObject.h"

COMPONENT(Slider);

void Slider::describe(ComponentType& type) {
    type.OPTIONAL(_fill, _handle);
    type.FIELDS(interactable, _min, _max, _value, _whole);
    type.EVENTS(onChange);
}

void Slider::setRange(float min, float max) {
    _min = min;
    _max = max;
    const float before = _value;
    setValue(_value);
    // setValue() does not redraw an unchanged value, yet its share may differ: 5 is half of 0 to
    // 10 but a quarter of 0 to 20.
    if (_value == before) show();
}

void Slider::setValue(float value) {
    if (_whole) value = std::round(value);
    // Clamped after rounding, so the limits win even over whole numbers.
    value = std::max(_min, std::min(value, _max));
    if (value == _value || std::isnan(value)) return;
    _value = value;
    show();
    onChange.happen(*this);
}

void Slider::show() {
    const float share = _max > _min ? (_value - _min) / (_max - _min) : 0;
    if (_fill) {
        const Element::Anchors anchors = _fill->anchors();
        _fill->setAnchors({anchors.min, {share, anchors.max.y}});
        _fill->object().setActive(share > 0);
    }
    if (_handle) {
        const Element::Anchors anchors = _handle->anchors();
        _handle->setAnchors({{share, anchors.min.y}, {share, anchors.max.y}});
    }
}

bool Slider::takesDrag(Vec2 way) const {
    return interactable && _handle && std::abs(way.x) > std::abs(way.y);
}

void Slider::slide(const Pointer& pointer) {
    if (!interactable || !_handle) return;
    const Element& track = *object().get<Element>();
    const Rect rect = track.rect();
    // With the track from -200 to 200, a pointer at 100 gives 0.75.
    const float share = (screenToLocal(track, pointer.position).x - rect.x) / std::max(rect.width, 1.0f);
    setValue(_min + std::clamp(share, 0.0f, 1.0f) * (_max - _min));
}
