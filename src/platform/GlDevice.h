#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "core/base/Shared.h"
#include "platform/Geometry.h"

class DrawList;
class Texture;
struct View;

/// The graphics device: the part of OpenGL that phones have. It exists only while there is a window.
class GlDevice {
public:
    /// For the context that is current now.
    GlDevice();
    ~GlDevice();
    GlDevice(const GlDevice&) = delete;
    /// Null in tests, which have no window.
    static GlDevice* get();

    /// Draws one list into a texture, or onto the screen without one. A background that is not
    /// transparent covers what was there.
    void draw(const DrawList& list, const View& view, Color background, Texture* target = nullptr);
    /// Around all drawing of a frame.
    void beginFrame();
    void endFrame();

    struct Picture {
        int width, height;
        std::vector<uint8_t> rgba;  // top row first
    };
    /// What the window shows.
    Picture readWindow();
    /// The same, as a PNG file.
    void saveWindow(const std::string& file);

private:
    void upload(Texture& texture);
    uint32_t frameOf(Texture& target);

    uint32_t _program = 0, _vertices = 0, _indices = 0, _white = 0;
    int _viewPlace = 0, _timePlace = 0;
    bool _hasLevels = false;  // textures have smaller copies of themselves
    // The screen, when it is drawn with fewer pixels than the window has.
    Shared<Texture> _screen;
};
