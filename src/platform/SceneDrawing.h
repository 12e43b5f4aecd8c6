#pragma once
#include <vector>

#include "platform/Camera.h"
#include "platform/Draw.h"

/// What the cameras see of the scene in this frame.
class SceneDrawing {
public:
    struct Shot {
        View view;
        Color background;
        DrawList list;
    };
    /// Fills the shots that go to the screen, the lowest first.
    const std::vector<Shot>& shoot();
    /// Shoots, draws the pictures of cameras that something on the screen shows, then the screen.
    void draw();

private:
    struct Entry {
        Drawable* drawable;
        int order;
        int place;  // in the scene tree
    };
    void collect(const class SceneObject& object);
    void shoot(Shot& shot, const View& view, uint32_t layers);
    void drawPictures();

    std::vector<Entry> _entries;
    std::vector<Shot> _shots;  // kept, so that a frame like the last one allocates nothing
    Shot _picture;
};
