#pragma once
#include <vector>

#include "platform/Component.h"
#include "platform/Geometry.h"

class Element;

/// Places the active elements below its own. Only a layout whose children or size changed does anything, and
/// whoever asks an element for its place gets the new one.
class Layout : public Component {
public:
    static constexpr bool InElement = true;
    void describe(ComponentType& type);

    /// Off and on again lays out anew.
    void setEnabled(bool enabled);
    bool isEnabled() const { return _enabled; }

    float paddingLeft = 0, paddingRight = 0, paddingTop = 0, paddingBottom = 0;
    Vec2 spacing;
    /// The element takes the size that its children need, where it isn't stretched.
    bool fit = false;

    /// Lays out all that changed. The engine calls it before each frame is drawn.
    static void layOutChanged();
    void onChildrenChanged() override;  // or its own size

protected:
    /// Places the children in an element of this size; gives the size that they need.
    virtual Vec2 place(const std::vector<Element*>& children, Vec2 size) = 0;
    /// Puts a child's upper left corner so far right and down from that of the element.
    void put(Element& child, Vec2 corner) const;

private:
    void layOut();
    void placeAll(Element& element, const std::vector<Element*>& children);

    bool _enabled = true;
    bool _isWaiting = false;
    bool _isPlacing = false;
};

/// One below the other, or beside each other.
class Column : public Layout {
public:
    void describe(ComponentType& type);
    bool across = false;
    /// 0: at the left or the top, 0.5: in the middle.
    float align = 0.5f;

protected:
    Vec2 place(const std::vector<Element*>& children, Vec2 size) override;
};

/// Cells of one size, row by row.
class Grid : public Layout {
public:
    void describe(ComponentType& type);
    Vec2 cellSize{100, 100};
    /// 0: as many as there is room for.
    int columns = 0;

protected:
    Vec2 place(const std::vector<Element*>& children, Vec2 size) override;
};
