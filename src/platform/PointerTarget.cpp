/*
 * Turns the frame's input events into calls on the components under a pointer. A press finds the
 * topmost element and walks up to the nearest object that takes touches, and that object receives
 * the later moves and the release, wherever the pointer goes. A drag may pass the touch on to an
 * object further out, such as a list around a button. Touches are kept by pointer id from press to
 * release, so moves and releases without a press that found a target are ignored.
 */
#include "platform/PointerTarget.h"

#include "core/base/Static.h"
#include "platform/Camera.h"
#include "platform/Canvas.h"
#include "platform/Element.h"
#include "platform/Input.h"
#include "platform/Log.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Screen.h"

/// Leads every touch to who listens to it.
class Pointers {
public:
    void handle(const InputEvent& event) {
        if (event.kind == InputEvent::PointerDown) press(event);
        if (event.kind == InputEvent::PointerMove) move(event);
        if (event.kind == InputEvent::PointerUp) release(event);
        if (event.kind == InputEvent::Wheel) wheel(event);
    }

private:
    struct Touch {
        Pointer pointer;
        // May become empty while the finger is still down, so it is tested before use.
        Ref<SceneObject> target;
        bool isDrag = false;  // nobody else can take it over any more
    };
    // Design units that a finger may shake before it counts as a drag.
    static constexpr float Shake = 16;

    template <class Operation>
    void tell(const Touch& touch, Operation operation) {
        // A target that is gone or hidden hears nothing more, not even the end of its touch.
        if (!touch.target || !touch.target->isShown()) return;
        // The references are collected first, because a handler may add or remove components. Each
        // one is tested again before its call, as an earlier handler may have destroyed it.
        std::vector<Ref<PointerTarget>> all;
        for (const auto& component : touch.target->components()) {
            if (auto* target = dynamic_cast<PointerTarget*>(component.get())) all.push_back(target);
        }
        for (const auto& target : all) {
            if (target) guarded(target->type().name, [&] { (target.get()->*operation)(touch.pointer); });
        }
    }

    static bool isInside(const Touch& touch) {
        const Element* element = touch.target ? touch.target->get<Element>() : nullptr;
        return element && element->rect().contains(screenToLocal(*element, touch.pointer.position));
    }

    void press(const InputEvent& event) {
        // Ends an unfinished touch of the same pointer before its entry is replaced.
        letGo(event.pointer);
        Touch touch;
        touch.pointer.id = event.pointer;
        touch.pointer.start = touch.pointer.position = event.position;
        const auto touched = Canvas::touched(event.position);
        if (touched.empty()) return;
        SceneObject& top = touched.front()->object();
        touch.target = PointerTarget::nearest(top);
        if (!touch.target) return;
        // Stored before anyone is told.
        _touches[event.pointer] = touch;
        tell(touch, &PointerTarget::onPointerDown);
        // This walk starts at the topmost object, not at the target, and also reaches components
        // that take no touches themselves.
        for (const SceneObject* around = &top; around; around = around->parent()) {
            if (auto* target = around->get<PointerTarget>()) {
                guarded(target->type().name, [&] { target->onTouchedInside(); });
            }
        }
    }

    /// The mouse and the first finger are one pointer, and may press both.
    void letGo(int pointer) {
        const auto found = _touches.find(pointer);
        if (found == _touches.end()) return;
        // Copied, since erasing destroys the entry. The old target gets an up but no click.
        const Touch touch = found->second;
        _touches.erase(found);
        tell(touch, &PointerTarget::onPointerUp);
    }

    void move(const InputEvent& event) {
        const auto found = _touches.find(event.pointer);
        if (found == _touches.end()) return;
        Touch& touch = found->second;
        touch.pointer.moved = event.position - touch.pointer.position;
        touch.pointer.position = event.position;
        const Vec2 way = event.position - touch.pointer.start;
        // Measured from the start of the press, not from the last move. At 2 pixels per design
        // unit the way must exceed 32 pixels.
        if (!touch.isDrag && way.length() > Shake * Screen::pixelsPerDesignUnit()) {
            touch.isDrag = true;
            // Asked once per touch, when it becomes a drag, with the way covered so far.
            takeOver(touch, way);
        }
        // Enter and leave are told only when the state changes. After a takeover this also checks
        // whether the pointer really is inside the new target.
        if (isInside(touch) != touch.pointer.isInside) {
            touch.pointer.isInside = !touch.pointer.isInside;
            tell(touch,
                 touch.pointer.isInside ? &PointerTarget::onPointerEnter : &PointerTarget::onPointerLeave);
        }
        // Told on each move, even before the way is long enough to count as a drag.
        tell(touch, &PointerTarget::onDrag);
    }

    static bool takesDrag(const SceneObject& object, Vec2 way) {
        return std::any_of(object.components().begin(), object.components().end(),
                           [&](const auto& component) {
                               const auto* target = dynamic_cast<const PointerTarget*>(component.get());
                               return target && target->takesDrag(way);
                           });
    }

    // Walks from the target outwards, and the first object that wants this drag gets it. If that
    // is the target itself, nothing changes. Otherwise the old target gets a leave and an up
    // without a click, and the new one a down, so both see a complete press. If nobody wants the
    // drag, the touch stays where it was.
    void takeOver(Touch& touch, Vec2 way) {
        for (SceneObject* around = touch.target.get(); around; around = around->parent()) {
            if (!takesDrag(*around, way)) continue;
            if (around == touch.target.get()) return;
            // Set before the calls, so that the old target's handlers see the pointer as outside.
            touch.pointer.isInside = false;
            tell(touch, &PointerTarget::onPointerLeave);
            tell(touch, &PointerTarget::onPointerUp);
            touch.target = around;
            touch.pointer.isInside = true;
            tell(touch, &PointerTarget::onPointerDown);
            return;
        }
    }

    void release(const InputEvent& event) {
        const auto found = _touches.find(event.pointer);
        if (found == _touches.end()) return;
        // A copy again, so that the entry is gone before any handler runs.
        Touch touch = found->second;
        _touches.erase(found);
        touch.pointer.position = event.position;
        // Worked out anew, because the release may come at another position than the last move.
        touch.pointer.isInside = isInside(touch);
        tell(touch, &PointerTarget::onPointerUp);
        // The click follows the up, and only if the pointer was let go inside the target.
        if (touch.pointer.isInside) tell(touch, &PointerTarget::onPointerClick);
    }

    static void wheel(const InputEvent& event) {
        const auto touched = elementsUnderPointer();
        if (touched.empty()) return;
        for (const SceneObject* around = &touched.front()->object(); around; around = around->parent()) {
            auto* target = around->get<PointerTarget>();
            // The first component that takes the wheel ends the walk, so an inner list goes before
            // the one around it.
            if (target && target->takesWheel(event.position)) return;
        }
    }

    std::map<int, Touch> _touches;
};

// The object itself comes first, then its parents. The result is null when nobody up to the root
// takes touches.
SceneObject* PointerTarget::nearest(SceneObject& object) {
    for (SceneObject* around = &object; around; around = around->parent()) {
        for (const auto& component : around->components()) {
            const auto* target = dynamic_cast<const PointerTarget*>(component.get());
            if (target && target->takesTouches()) return around;
        }
    }
    return nullptr;
}

namespace {
Static<Pointers> pointers;
const PhaseHook hook(Phase::Input, 10, [] {
    // Events are handled in the order in which Input lists them.
    for (const InputEvent& event : Input::events()) pointers->handle(event);
});
}  // namespace

Vec2 screenToLocal(const Element& element, Vec2 pixel) {
    const Canvas* canvas = element.object().getInParents<Canvas>();
    // Without a canvas above it, the element is seen through the camera of the Ui layer.
    const Vec2 world = Camera::viewOf(canvas ? canvas->layer : Layer::Ui).toWorld(pixel);
    const Transform& place = element.object().world();
    // The pixel has no depth, so the point borrows that of the element's origin before it is
    // carried back into local space.
    return place.inverse().apply({world.x, world.y, place.origin.z}).xy();
}

std::vector<Element*> elementsUnderPointer() {
    return Canvas::touched(Input::pointerPosition());
}
