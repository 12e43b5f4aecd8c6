#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "core/base/Shared.h"
#include "platform/Geometry.h"

/// A picture that can be drawn from. Its pixels wait in memory until the first frame that needs them, so
/// that nothing but the drawing itself depends on a graphics device.
class Texture {
public:
    using Unpack = std::function<std::vector<uint8_t>()>;
    /// Its pixels are made when it is first drawn: many pictures of a scene are never seen.
    Texture(int width, int height, Unpack unpack) : width(width), height(height), unpack(std::move(unpack)) {}
    Texture(int width, int height, std::vector<uint8_t> rgba = {})
        : width(width), height(height), pixels(std::move(rgba)) {}
    Texture(const Texture&) = delete;
    ~Texture();

    const int width, height;
    /// Premultiplied RGBA, top row first; emptied once the device has it.
    std::vector<uint8_t> pixels;
    Unpack unpack;
    /// The device's own number for it; 0 before the first use.
    uint32_t device = 0;

    /// Replaces a part of the picture, top row first.
    void update(int x, int y, int width, int height, std::vector<uint8_t> rgba);
    struct Part {
        int x, y, width, height;
        std::vector<uint8_t> rgba;
    };
    /// Parts that changed since the device has the picture; it takes them over before it draws next.
    std::vector<Part> changes;
};

/// One picture of an atlas. Its transparent rim was cut off when it was packed; sizes and pivot speak of
/// the whole picture.
struct Sprite {
    std::string name;
    Shared<Texture> texture;
    Rect area;    // the kept part on the texture, in pixels from its top left
    Vec2 offset;  // the kept part's lower left corner within the whole picture, in pixels
    Vec2 size;    // of the whole picture, in pixels
    Vec2 pivot{0.5f, 0.5f};
    float pixelsPerUnit = 100;
    // Rims that keep their width when the picture is stretched, in pixels.
    float left = 0, right = 0, top = 0, bottom = 0;

    float width() const { return size.x / pixelsPerUnit; }
    float height() const { return size.y / pixelsPerUnit; }
    bool hasRims() const { return left + right + top + bottom > 0; }
};

// In templates: sprite="Ui/Kit/panel". A picture that does not exist is an error.
class JsonReader;
void readValue(JsonReader& reader, Shared<Sprite>& value);
