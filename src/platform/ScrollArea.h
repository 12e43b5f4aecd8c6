#pragma once
#include "platform/PointerTarget.h"

/// Shows a part of "content", which the player moves. Code may place the content too; it never leaves the
/// area at an end.
class ScrollArea : public PointerTarget {
public:
    void describe(ComponentType& type);

    /// Off: the content stays where it is.
    bool scrolling = true;
    bool horizontal = false, vertical = true;

    Element& content() const { return *_content; }
    /// Shows the beginning, and stands still.
    void toStart();

protected:
    void onCreated() override;
    void onAnimate() override;
    void onHidden() override { _speed = {}; }
    void onPointerDown(const Pointer&) override { _isHeld = true; }
    void onPointerUp(const Pointer&) override { _isHeld = false; }
    void onDrag(const Pointer& pointer) override;
    void onTouchedInside() override { _speed = {}; }
    bool takesDrag(Vec2 way) const override;
    bool takesWheel(Vec2 turns) override;

    /// How far the content's upper left corner lies left of and above that of the area.
    Vec2 offset() const;
    void setOffset(Vec2 offset);
    /// After every move of the content.
    virtual void onMoved() {}

private:
    Vec2 room() const;  // how far the content can move

    Ref<Element> _content;
    Vec2 _speed;  // units a second
    Vec2 _dragged;
    bool _isHeld = false;
    Vec2 _shownOffset;
};
