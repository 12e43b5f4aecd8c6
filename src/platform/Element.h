#pragma once
#include "platform/Component.h"
#include "platform/Geometry.h"

/// A rectangle of the user interface. Beside it stand the components that show or do something: Image,
/// Label, Button. Design pixels, y up; the object's origin is the pivot.
///
/// The anchors are two points of the parent's rectangle, as fractions of it. The element keeps its distances
/// to them when the parent changes its size. Every number is right at any time, also in hidden elements.
class Element : public Component {
public:
    void describe(ComponentType& type);

    struct Anchors {
        Vec2 min{0.5f, 0.5f}, max{0.5f, 0.5f};
        friend bool operator==(const Anchors&, const Anchors&) = default;
    };

    /// A pointer goes to the topmost element that takes touches. Buttons and their like take them anyway.
    bool takesTouches = false;
    /// Children are drawn and touched only inside this element.
    bool cutsOff = false;
    /// Layouts leave it where it is.
    bool free = false;

    const Anchors& anchors() const { return _anchors; }
    Vec2 pivot() const { return _pivot; }
    /// Where the pivot lies, seen from the anchors.
    Vec2 anchoredPosition() const;
    Vec2 size() const;
    /// The corners, seen from the lower left and the upper right anchor.
    Vec2 offsetMin() const;
    Vec2 offsetMax() const;
    /// In its own coordinates: the pivot is at 0, 0.
    Rect rect() const;

    /// The position seen from the anchors and the size beyond them stay.
    void setAnchors(const Anchors& anchors);
    /// The element moves, so that its new pivot lies where the old one was.
    void setPivot(Vec2 pivot);
    void setAnchoredPosition(Vec2 position);
    /// The pivot stays where it is.
    void setSize(Vec2 size);
    /// The edge that it hangs on stays where it is.
    void grow(Vec2 size);
    void setOffsetMin(Vec2 offset);
    void setOffsetMax(Vec2 offset);
    /// Both at once: between two steps a layout might move the element.
    void setOffsets(Vec2 min, Vec2 max);
    /// Lies over its whole parent.
    void stretch();

protected:
    void onParentChanged() override;

private:
    Vec2 place() const;
    Rect area() const;
    void fit();            // to the parent's rectangle, as it is now
    void resize(Vec2 to);  // and fits what hangs on it
    void fitChildren();

    Anchors _anchors;
    Vec2 _pivot{0.5f, 0.5f};
    Vec2 _size{100, 100};
    // What the parent's rectangle gave when it was last looked at: the place that the position counts from,
    // and the distance between the anchors.
    Vec2 _origin;
    Vec2 _spread;
};
