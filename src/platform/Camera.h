#pragma once
#include <array>

#include "core/base/List.h"
#include "platform/Component.h"
#include "platform/Draw.h"
#include "platform/Geometry.h"

struct Sprite;

/// A part of the world on a picture of so many pixels, which count from its lower left corner.
struct View {
    Vec2 center;
    float halfHeight = 1;
    Vec2 pixels{1, 1};

    float pixelsPerUnit() const { return pixels.y / (2 * halfHeight); }
    Rect world() const;
    Vec2 toWorld(Vec2 pixel) const;
    Vec2 toPixel(Vec2 world) const;
};

/// Sees the world from its object's place, straight on.
class Camera : public Component {
public:
    void describe(ComponentType& type);

    /// Half the height of what it sees, in units.
    float size = 9.6f;
    bool enabled = true;
    /// What it shows where nothing stands; transparent: what cameras of a lower order have drawn.
    Color background{0, 0, 0, 0};
    List<::Layer> layers = {Layer::Scene};
    int order = 0;
    /// Of its picture, for a camera that has one.
    Vec2 pictureSize{1024, 1024};

    /// What it sees, as a sprite for any element. The camera then draws there instead of on the screen, and
    /// only while an element shows it.
    Shared<Sprite> picture();
    bool hasPicture() const { return bool(_picture); }

    bool sees(Layer layer) const;
    View view() const;

    /// The first enabled camera that shows the layer on the screen, or null.
    static Camera* of(Layer layer);
    /// What the screen shows of a layer. Without a camera: design units around the world's origin.
    static View viewOf(Layer layer);
    /// All shown and enabled cameras, lowest order first.
    static std::vector<Camera*> all();

protected:
    void onShown() override;
    void onHidden() override;

private:
    Shared<Sprite> _picture;
};
