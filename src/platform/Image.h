#pragma once
#include "platform/Sprite.h"
#include "platform/Visual.h"

NAMED_ENUM(FillWay, Right, Left, Up, Down, Round)

/// A picture in the rectangle of its element. Without a sprite it draws nothing.
class Image : public Visual {
public:
    void describe(ComponentType& type);

    Shared<Sprite> sprite;
    /// How much of it is seen, 0 to 1, and where it grows to. Round begins at the top and runs with the
    /// clock.
    float fill = 1;
    FillWay fillWay = FillWay::Right;
    /// Fits into the element instead of taking on its proportions.
    bool keepShape = false;
    Look look;
    /// Drawn in place of the sprite while there is one; buttons show with it that they are down.
    Shared<Sprite> instead;
    /// On top of the colour; buttons show with it whether they are pressed or off.
    Color tint;

    Vec2 naturalSize() const override;
    void draw(DrawList& list) override;

private:
    void drawRound(DrawList& list, const Transform& place, const Rect& over, Color drawn) const;
};
