/*
 * Replaces parts of a texture, at once or later on the device, and reads the sprites that
 * templates name.
 */
#include "platform/Sprite.h"

#include <algorithm>

#include "core/base/Failure.h"
#include "platform/ReadResource.h"

void Texture::update(int x, int y, int partWidth, int partHeight, std::vector<uint8_t> rgba) {
    if (x < 0 || y < 0 || x + partWidth > width || y + partHeight > height ||
        rgba.size() != size_t(partWidth) * partHeight * 4) {
        fail("a texture was changed outside its picture");
    }
    // Empty pixels mean that the device has the picture or that unpack has not run yet, so the
    // part waits in changes.
    if (pixels.empty()) {
        changes.push_back({x, y, partWidth, partHeight, std::move(rgba)});
        return;
    }
    for (int row = 0; row < partHeight; ++row) {
        std::copy_n(&rgba[size_t(row) * partWidth * 4], partWidth * 4,
                    &pixels[(size_t(y + row) * width + x) * 4]);
    }
}

void readValue(JsonReader& reader, Shared<Sprite>& value) {
    readResource(reader, value, "picture");
}
