/*
 * Moves a content element inside an area that cuts it off, by drag, wheel and glide. Each of these
 * goes through setOffset(), which clamps to room() and calls onMoved() when the offset differs
 * from the last one shown. onDrag() also adds up the movement in _dragged, from which onAnimate()
 * makes the speed that carries on after release.
 */
#include "platform/ScrollArea.h"

#include "platform/Element.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

COMPONENT(ScrollArea);

namespace {
constexpr float Slowing = 3.5f;  // a second
constexpr float Slowest = 10;    // units a second
constexpr float WheelStep = 120;

Vec2 upperLeft(const Element& element) {
    const Rect rect = element.rect();
    return {rect.x, rect.y + rect.height};
}
}  // namespace

void ScrollArea::describe(ComponentType& type) {
    type.REFERENCES(_content);
    type.FIELDS(scrolling, horizontal, vertical);
}

void ScrollArea::onCreated() {
    object().get<Element>()->cutsOff = true;
    setOffset(offset());
}

Vec2 ScrollArea::offset() const {
    // Compares both corners in the area's own coordinates, which holds for an unrotated content
    // directly below the area.
    const Vec2 corner =
        _content->object().position().xy() + upperLeft(*_content) * _content->object().scale().xy();
    const Vec2 moved = corner - upperLeft(*object().get<Element>());
    return {-moved.x, moved.y};
}
Vec2 ScrollArea::room() const {
    const Vec2 beyond = _content->size() - object().get<Element>()->size();
    return {std::max(0.0f, beyond.x), std::max(0.0f, beyond.y)};
}

void ScrollArea::setOffset(Vec2 wanted) {
    const Vec2 now = offset(), most = room();
    // With content 1000 high in an area of 600, room is 400, so a wanted y of 500 becomes 400. A
    // direction switched off keeps its present offset.
    const Vec2 next{horizontal ? std::clamp(wanted.x, 0.0f, most.x) : now.x,
                    vertical ? std::clamp(wanted.y, 0.0f, most.y) : now.y};
    if (next != now) {
        const Vec3 place = _content->object().position();
        _content->object().setPosition({place.x - next.x + now.x, place.y + next.y - now.y, place.z});
    }
    // Compared with the last shown offset, not with now, so that moves made by other code are
    // reported too.
    if (next == _shownOffset) return;
    _shownOffset = next;
    onMoved();
}

void ScrollArea::toStart() {
    _speed = {};
    setOffset({});
}

bool ScrollArea::takesDrag(Vec2 way) const {
    if (!scrolling) return false;
    const Vec2 most = room();
    // The stronger direction decides, vertical on a tie, and it must have room to move.
    return std::abs(way.y) >= std::abs(way.x) ? vertical && most.y > 0 : horizontal && most.x > 0;
}

void ScrollArea::onDrag(const Pointer& pointer) {
    if (!scrolling) return;
    const Element& area = *object().get<Element>();
    const Vec2 moved =
        screenToLocal(area, pointer.position) - screenToLocal(area, pointer.position - pointer.moved);
    const Vec2 way{-moved.x, moved.y};
    _dragged = _dragged + way;
    setOffset(offset() + way);
}

bool ScrollArea::takesWheel(Vec2 turns) {
    if (!scrolling || !takesDrag(turns)) return false;
    setOffset(offset() - turns * WheelStep);
    return true;
}

void ScrollArea::onAnimate() {
    const float seconds = Time::frameReal();
    if ((offset() - _shownOffset).length() > 0.5f) _speed = {};  // code has placed the content
    if (_isHeld && seconds > 0) {
        // A finger that rests before it lets go leaves the content at rest.
        _speed = (_speed + _dragged * (1 / seconds)) * 0.5f;
        _dragged = {};
    } else if (_speed.length() > Slowest) {
        const Vec2 wanted = offset() + _speed * seconds;
        setOffset(wanted);
        const Vec2 missed = wanted - offset();
        // Exponential, so the slowing does not depend on the frame rate: about 3 percent is left
        // after one second.
        _speed = _speed * std::exp(-Slowing * seconds);
        if (std::abs(missed.x) > 0.5f) _speed.x = 0;  // at an end
        if (std::abs(missed.y) > 0.5f) _speed.y = 0;
        return;
    }
    // Brings content back into range that code has moved or resized, and reports the move.
    setOffset(offset());
}
