#pragma once
#include <vector>

#include "platform/Component.h"
#include "platform/Geometry.h"

class Element;

/// A finger, or the mouse, from its press to its release. Points are pixels of the screen.
struct Pointer {
    int id = 0;
    Vec2 start, position;
    Vec2 moved;  // since the last event
    bool isInside = true;
};

/// What hears of touches on its element. A touch goes to the topmost shown element that takes touches, and
/// to nothing below; when nobody there listens, to the nearest parent that does.
class PointerTarget : public Component {
public:
    static constexpr bool InElement = true;

    /// Off: touches go on to what lies below.
    virtual bool takesTouches() const { return true; }
    /// The nearest object, here or around, with something that takes touches; or null.
    static SceneObject* nearest(SceneObject& object);

protected:
    virtual void onPointerDown(const Pointer&) {}
    virtual void onPointerUp(const Pointer&) {}
    virtual void onDrag(const Pointer&) {}
    virtual void onPointerEnter(const Pointer&) {}
    virtual void onPointerLeave(const Pointer&) {}
    virtual void onPointerClick(const Pointer&) {}
    /// A touch began on it or on something inside it.
    virtual void onTouchedInside() {}
    /// Whether it takes over a touch on something inside it that moves this way: lists scroll like that.
    virtual bool takesDrag(Vec2) const { return false; }
    /// The mouse's wheel, for what scrolls; false leaves it to those around.
    virtual bool takesWheel(Vec2) { return false; }

private:
    friend class Pointers;
};

/// A pixel of the screen in the element's own coordinates.
Vec2 screenToLocal(const Element& element, Vec2 pixel);
/// The elements that take touches where the first pointer is, the topmost first.
std::vector<Element*> elementsUnderPointer();
