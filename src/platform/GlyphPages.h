#pragma once
#include <cstdint>

#include "core/base/Shared.h"
#include "platform/Geometry.h"

class Texture;
class Typeface;

/// A glyph at its real size, on a page that it shares with others.
struct GlyphPicture {
    Shared<Texture> page;  // none for a blank
    Rect area;             // on the page, in pixels from its top left
    Vec2 offset;           // of its lower left corner, from the pen
};

/// The pictures of all glyphs that were drawn lately. Pages are filled when a glyph is first needed, and all
/// are begun anew after a frame when there are too many.
struct GlyphPages {
    /// With a rim: the shape around the glyph, in 1/4 pixels. Valid until the version changes.
    static const GlyphPicture& find(const Typeface& typeface, uint32_t glyph, int pixels, int rim);
    static uint32_t version();
};
