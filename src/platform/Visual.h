#pragma once
#include "platform/Draw.h"

class Element;

/// What an element shows: a picture, a text, a model. Its canvas draws it, in the order of the tree.
/// `draw` fills element().rect() at object().world().
class Visual : public Drawable {
public:
    static constexpr bool InElement = true;

    Visual() { layer = Layer::Ui; }

    /// The size of an element that its template gives none; 0, 0: any.
    virtual Vec2 naturalSize() const { return {}; }

    /// The element that it stands beside.
    Element& element() const;

private:
    mutable Element* _element = nullptr;  // lives as long as the object
};
