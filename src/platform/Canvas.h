#pragma once
#include <vector>

#include "platform/Draw.h"

class Element;

/// Draws the elements below it in the order of the tree, and finds those under a touch.
class Canvas : public Drawable {
public:
    static constexpr bool InElement = true;

    Canvas() { layer = Layer::Ui; }
    void describe(ComponentType& type);

    /// Its element always lies over the whole screen. Off for elements that stand in the scene.
    bool overScreen = true;

    void draw(DrawList& list) override;
    bool drawsSubtree() const override { return true; }

    /// The elements that take touches at a pixel of the screen, of all canvases, the topmost first.
    static std::vector<Element*> touched(Vec2 pixel);

protected:
    void onCreated() override;
    void onAnimate() override;

private:
    void coverScreen();
    static void drawObject(const SceneObject& object, DrawList& list);
};
