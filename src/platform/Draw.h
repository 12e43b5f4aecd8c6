#pragma once
#include <array>
#include <cstdint>
#include <vector>

#include "core/base/Enum.h"
#include "core/base/Shared.h"
#include "platform/Component.h"
#include "platform/Geometry.h"

class Texture;
struct Sprite;

/// How a picture looks beyond its colour. The values travel in the vertices, so that a creature that is hit
/// or frozen is drawn in the same call as the others.
struct Look {
    float hit = 0;
    float iced = 0;
    float defense = 0;
    float onFire = 0;
    float glow = 0;  // 1: adds its light to what lies below instead of covering it
    friend bool operator==(const Look&, const Look&) = default;
};

/// What one camera shows in one frame, in drawing order. Neighbours with the same texture become one call.
class DrawList {
public:
    struct Vertex {
        float x, y;
        float u, v;
        uint32_t color;  // premultiplied RGBA, less alpha for what glows
        uint32_t look;   // hit, iced, defense, onFire, 8 bits each
    };
    struct Batch {
        Shared<Texture> texture;  // none: plain colour
        Rect clip;                // empty: none
        uint32_t first, count;    // of the indices
    };

    /// A sprite at its own size, its pivot at the place's origin.
    void sprite(const Sprite& sprite, const Transform& place, Color color = {}, const Look& look = {});
    /// A sprite stretched over a rectangle of the place's local points; rims keep their width, which is
    /// `pixelSize` local units for each pixel of the picture.
    void sprite(const Sprite& sprite, const Transform& place, const Rect& over, Color color = {},
                const Look& look = {}, float pixelSize = 1);
    /// Any four corners (lower left, lower right, upper right, upper left) with a part of a texture in
    /// pixels. Without a texture it is plain colour.
    void quad(const Shared<Texture>& texture, const std::array<Vec2, 4>& corners, const Rect& area,
              Color color, const Look& look = {});
    /// The same, each corner with its own point of the texture: 0 to 1, the first row at the top.
    void shape(const Shared<Texture>& texture, const std::array<Vec2, 4>& corners, std::array<Vec2, 4> points,
               Color color, const Look& look = {});

    /// Only what lies inside is drawn until the matching popClip; clips meet. Upright quads are cut to
    /// size, so that clips rarely cost a call.
    void pushClip(const Rect& world);
    /// The upright rectangle around one of the place's local points.
    void pushClip(const Transform& place, const Rect& local);
    void popClip();

    const std::vector<Vertex>& vertices() const { return _vertices; }
    const std::vector<uint32_t>& indices() const { return _indices; }
    const std::vector<Batch>& batches() const { return _batches; }
    void clear();

    /// Real pixels of the screen in one unit of the world: text is drawn crisp at its real size.
    float pixelsPerUnit = 1;
    /// What the camera sees; things outside are left out. Empty: everything.
    Rect view;

private:
    void add(const Shared<Texture>& texture, const Rect& clip, const std::array<Vec2, 4>& corners,
             const std::array<Vec2, 4>& points, uint32_t color, uint32_t look);

    std::vector<Vertex> _vertices;
    std::vector<uint32_t> _indices;
    std::vector<Batch> _batches;
    std::vector<Rect> _clips;
};

/// Which cameras see a thing.
NAMED_ENUM(Layer, Scene, Ui, Minimap, Stage)

/// A component that is drawn while it is shown: lower orders first, then the order of the scene tree.
class Drawable : public Component {
public:
    void describe(ComponentType& type);

    bool enabled = true;
    int order = 0;
    Layer layer = Layer::Scene;
    /// Times the picture's own.
    Color color;

    virtual void draw(DrawList& list) = 0;
    /// True for what draws everything below its object itself, as a canvas does.
    virtual bool drawsSubtree() const { return false; }
};
