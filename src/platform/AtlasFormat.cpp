/*
 * Describes the records of an atlas for JSON and packs or unpacks the pixels of its pages with
 * zstd.
 */
#include "platform/AtlasFormat.h"

#include <zstd.h>

#include "core/base/Failure.h"
#include "core/base/Text.h"

void PackedSprite::describe(Shape& shape) {
    shape.FIELDS(Name, Page, X, Y, Width, Height, Left, Bottom, FullWidth, FullHeight, PivotX, PivotY,
                 PixelsPerUnit, Rims);
    shape.key(Name);
}
void PackedPage::describe(Shape& shape) {
    shape.FIELDS(Width, Height);
}
void PackedAtlas::describe(Shape& shape) {
    shape.FIELDS(Pages, Sprites);
}

std::string atlasPageName(std::string_view atlas, int page) {
    return std::string(atlas) + "/" + toText(page);
}

std::string packPixels(const std::vector<uint8_t>& rgba) {
    // compressBound is the largest size that can result, so the buffer can't be too small; it is
    // cut to the real size below.
    std::string packed(ZSTD_compressBound(rgba.size()), '\0');
    const size_t size = ZSTD_compress(packed.data(), packed.size(), rgba.data(), rgba.size(), 12);
    if (ZSTD_isError(size)) fail(ZSTD_getErrorName(size));
    packed.resize(size);
    return packed;
}

std::vector<uint8_t> unpackPixels(std::string_view packed, int width, int height) {
    // size_t comes first so that the product is not computed in int. A page of 2 by 3 takes 24
    // bytes.
    std::vector<uint8_t> rgba(size_t(width) * height * 4);
    const size_t size = ZSTD_decompress(rgba.data(), rgba.size(), packed.data(), packed.size());
    if (ZSTD_isError(size)) fail(std::string("damaged pixels: ") + ZSTD_getErrorName(size));
    // Too much data already fails in zstd; this catches too little.
    if (size != rgba.size()) fail("pixels are missing");
    return rgba;
}
