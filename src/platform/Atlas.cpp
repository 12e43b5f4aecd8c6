/*
 * Turns the JSON index of an atlas into textures and named sprites. Pages are read first and in
 * order, because each sprite points to its texture by page number.
 */
#include "platform/Atlas.h"

#include "core/base/Json.h"
#include "platform/AtlasFormat.h"
#include "platform/Sprite.h"

Atlas::Atlas(std::string_view index, const PageReader& readPage) {
    const auto atlas = fromJson<PackedAtlas>(index);
    List<Shared<Texture>> textures = New;
    for (const PackedPage& page : atlas.Pages) {
        // The count of textures so far is the number of the next page: 0, then 1, and so on.
        auto packed = readPage(textures.count());
        if (!packed) fail("a page is missing");
        // The function owns copies of the page and its packed bytes, so it doesn't depend on the
        // variables of this loop.
        textures.add(make<Texture>(page.Width, page.Height, [page, packed = std::move(*packed)] {
            return unpackPixels(packed, page.Width, page.Height);
        }));
    }
    for (const PackedSprite& packed : atlas.Sprites) {
        Sprite sprite;
        sprite.name = packed.Name;
        sprite.texture = textures[packed.Page];
        sprite.area = {float(packed.X), float(packed.Y), float(packed.Width), float(packed.Height)};
        sprite.offset = {float(packed.Left), float(packed.Bottom)};
        sprite.size = {float(packed.FullWidth), float(packed.FullHeight)};
        sprite.pivot = {packed.PivotX, packed.PivotY};
        sprite.pixelsPerUnit = packed.PixelsPerUnit;
        // Without rims the sprite keeps its own defaults.
        if (!packed.Rims.isEmpty()) {
            sprite.left = packed.Rims[0];
            sprite.top = packed.Rims[1];
            sprite.right = packed.Rims[2];
            sprite.bottom = packed.Rims[3];
        }
        _sprites.add(packed.Name, make<Sprite>(std::move(sprite)));
    }
}

Shared<Sprite> Atlas::sprite(std::string_view name) const {
    return _sprites.get(name);
}
