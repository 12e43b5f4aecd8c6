/*
 * Keeps a rectangle in step with its parent's. fit() derives _origin and _spread from the parent's
 * area and the anchors, then restores the position and the size beyond the anchors that held
 * before. resize() passes a new size on to the child elements, the parent and a layout on the same
 * object.
 */
#include "platform/Element.h"

#include "platform/Layout.h"
#include "platform/SceneObject.h"

COMPONENT(Element);

namespace {
Vec2 between(Vec2 a, Vec2 b, Vec2 t) {
    return a + (b - a) * t;
}
}  // namespace

void Element::describe(ComponentType& type) {
    type.FIELDS(takesTouches, cutsOff, free);
    type.copied(_anchors, _pivot, _size, _origin, _spread);
}

// What is asked from outside waits for layouts that still have work to do; the rest must not start them.
Vec2 Element::anchoredPosition() const {
    Layout::layOutChanged();
    return place();
}
Vec2 Element::size() const {
    Layout::layOutChanged();
    return _size;
}
Rect Element::rect() const {
    Layout::layOutChanged();
    return area();
}
Vec2 Element::offsetMin() const {
    // The anchors' middle, weighed by the pivot, is what the position counts from.
    return anchoredPosition() - _pivot * (_size - _spread);
}
Vec2 Element::offsetMax() const {
    return offsetMin() + _size - _spread;
}
Vec2 Element::place() const {
    return object().position().xy() - _origin;
}
Rect Element::area() const {
    return {-_pivot.x * _size.x, -_pivot.y * _size.y, _size.x, _size.y};
}

void Element::setAnchors(const Anchors& anchors) {
    _anchors = anchors;
    fit();
}
void Element::setPivot(Vec2 pivot) {
    if (_pivot == pivot) return;
    _pivot = pivot;
    fit();
    // The size may be unchanged, and then resize() does not reach the children; but area() now
    // begins elsewhere, and they count from it.
    fitChildren();
}
void Element::setAnchoredPosition(Vec2 position) {
    const Vec2 to = _origin + position;
    object().setPosition({to.x, to.y, object().position().z});
}
void Element::setSize(Vec2 size) {
    resize(size);
}
void Element::grow(Vec2 size) {
    const Vec2 more = size - _size;
    // Anchors that meet at 0 or 1 hold that edge, others leave the pivot in place. Held at 0 with
    // pivot 0.5, growing by 20 moves the position by 10, so the low edge stays.
    const auto held = [](float min, float max, float pivot) {
        return min != max || (min != 0 && min != 1) ? pivot : min;
    };
    const Vec2 still{held(_anchors.min.x, _anchors.max.x, _pivot.x),
                     held(_anchors.min.y, _anchors.max.y, _pivot.y)};
    resize(size);
    setAnchoredPosition(place() + more * (_pivot - still));
}
void Element::setOffsetMin(Vec2 offset) {
    setOffsets(offset, offsetMax());
}
void Element::setOffsetMax(Vec2 offset) {
    setOffsets(offsetMin(), offset);
}
void Element::setOffsets(Vec2 min, Vec2 max) {
    // The reverse of offsetMin() and offsetMax(): 10 and -10 over a spread of 200 give size 180
    // and, at pivot 0.5, position 0.
    resize(_spread + max - min);
    setAnchoredPosition(between(min, max, _pivot));
}
void Element::stretch() {
    setAnchors({{0, 0}, {1, 1}});
    setOffsets({}, {});
}

void Element::onParentChanged() {
    fit();
}

void Element::fit() {
    // Both count from the old _origin and _spread, so they must be read before those change.
    const Vec2 position = place();
    const Vec2 beyond = _size - _spread;
    const SceneObject* parent = object().parent();
    const Element* around = parent ? parent->get<Element>() : nullptr;
    // A template is laid out for the screen that it was drawn for, so that most copies fit at once.
    static constexpr Rect Design{-540, -960, 1080, 1920};
    const Rect area = around ? around->area() : !parent && object().isTemplate() ? Design : Rect();
    const Vec2 corner{area.x, area.y}, whole{area.width, area.height};
    _spread = whole * (_anchors.max - _anchors.min);
    _origin = corner + whole * between(_anchors.min, _anchors.max, _pivot);
    setAnchoredPosition(position);
    resize(_spread + beyond);
}

void Element::resize(Vec2 to) {
    // An unchanged size ends the chain from fit() through resize() to the children. The new size
    // is stored first because their fit() reads it through area().
    if (_size == to) return;
    _size = to;
    fitChildren();
    object().tellParent();
    if (auto* layout = object().get<Layout>()) layout->onChildrenChanged();
}

void Element::fitChildren() {
    for (const auto& child : object().children()) {
        if (Element* element = child->get<Element>()) element->fit();
    }
}
