/*
 * Opens a font file twice: HarfBuzz finds which glyphs a text needs and where they stand, FreeType
 * draws them. Both count glyphs alike, so an id from shape is what draw takes. Distances from
 * shape are fractions of the font's size, while draw works in real pixels. The FreeType library,
 * its stroker and the HarfBuzz buffer are shared by all typefaces.
 */
#include "platform/Typeface.h"

#include <ft2build.h>
#include <hb.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

namespace {
struct FreeType {
    FT_Library library = nullptr;
    FT_Stroker stroker = nullptr;
    FreeType() {
        FT_Init_FreeType(&library);
        FT_Stroker_New(library, &stroker);
    }
};
const FreeType& freeType() {
    static const FreeType one;
    return one;
}

// One buffer for all calls; what it held is lost at the next call, so results must be copied out
// before.
hb_buffer_t* emptyBuffer() {
    static hb_buffer_t* const buffer = hb_buffer_create();
    hb_buffer_clear_contents(buffer);
    return buffer;
}
}  // namespace

struct Typeface::Files {
    FT_Face pictures = nullptr;
    hb_font_t* shapes = nullptr;
    float unit = 0;  // one of the font's own units, in its size
    // Both calls accept null, so open can drop Files that it has filled only in part.
    ~Files() {
        hb_font_destroy(shapes);
        FT_Done_Face(pictures);
    }
};

Typeface::Typeface(std::unique_ptr<Files> files) : _files(std::move(files)) {}
// Stands here because Files must be complete where the unique_ptr deletes it.
Typeface::~Typeface() = default;

std::unique_ptr<Typeface> Typeface::open(const std::string& file, int index) {
    auto files = std::make_unique<Files>();
    // FreeType returns 0 for success.
    if (FT_New_Face(freeType().library, file.c_str(), index, &files->pictures)) return nullptr;
    hb_blob_t* const bytes = hb_blob_create_from_file(file.c_str());
    hb_face_t* const face = hb_face_create(bytes, static_cast<unsigned>(index));
    files->shapes = hb_font_create(face);
    // A new HarfBuzz font measures in the font's own units: with 1000 to the size, an advance of
    // 500 becomes 0.5.
    files->unit = 1.0f / float(hb_face_get_upem(face));
    // The font keeps the face and the face keeps the bytes, so only the references held here end.
    hb_face_destroy(face);
    hb_blob_destroy(bytes);
    return std::unique_ptr<Typeface>(new Typeface(std::move(files)));
}

bool Typeface::has(char32_t character) const {
    hb_codepoint_t glyph = 0;
    return hb_font_get_nominal_glyph(_files->shapes, character, &glyph);
}

void Typeface::shape(std::u32string_view text, size_t first, size_t count, const std::string& language,
                     std::vector<Glyph>& glyphs) const {
    hb_buffer_t* const buffer = emptyBuffer();
    // Gets the whole text, so that HarfBuzz sees the neighbours of the part, and clusters count
    // from the start of the text.
    hb_buffer_add_codepoints(buffer, reinterpret_cast<const hb_codepoint_t*>(text.data()), int(text.size()),
                             unsigned(first), int(count));
    // Set before the guess, which fills in only what is still open, here the script.
    hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
    hb_buffer_set_language(buffer, hb_language_from_string(language.c_str(), -1));
    hb_buffer_guess_segment_properties(buffer);
    hb_shape(_files->shapes, buffer, nullptr, 0);

    unsigned length = 0;
    const hb_glyph_info_t* const infos = hb_buffer_get_glyph_infos(buffer, &length);
    const hb_glyph_position_t* const places = hb_buffer_get_glyph_positions(buffer, &length);
    const float unit = _files->unit;
    for (unsigned i = 0; i < length; ++i) {
        glyphs.push_back({this,
                          infos[i].codepoint,
                          infos[i].cluster,
                          float(places[i].x_advance) * unit,
                          {float(places[i].x_offset) * unit, float(places[i].y_offset) * unit}});
    }
}

// On failure the picture stays empty, with width and height 0.
Typeface::Picture Typeface::draw(uint32_t id, int pixels, int rim) const {
    Picture picture;
    const FT_Face face = _files->pictures;
    FT_Glyph glyph = nullptr;
    // Width 0 means the same as the height. Bitmaps in the font are passed over because the
    // stroker needs outlines.
    if (FT_Set_Pixel_Sizes(face, 0, FT_UInt(pixels)) ||
        FT_Load_Glyph(face, id, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) ||
        FT_Get_Glyph(face->glyph, &glyph)) {
        return picture;
    }
    if (rim > 0) {
        const FT_Stroker stroker = freeType().stroker;
        // The radius counts in 1/64 pixels, so a quarter is 16: a rim of 6 gives 96, which is 1.5
        // pixels.
        FT_Stroker_Set(stroker, rim * 16, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
        // Takes the outer border; the plain glyph is destroyed and the pointer now holds the new
        // one.
        FT_Glyph_StrokeBorder(&glyph, stroker, false, true);
    }
    if (!FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true)) {
        const auto made = reinterpret_cast<FT_BitmapGlyph>(glyph);
        const FT_Bitmap& bitmap = made->bitmap;
        picture.width = int(bitmap.width);
        picture.height = int(bitmap.rows);
        picture.left = made->left;
        // With the top row 10 above the baseline and 12 rows, the bottom is at -2.
        picture.bottom = made->top - picture.height;
        picture.coverage.reserve(size_t(bitmap.width) * bitmap.rows);
        for (unsigned row = 0; row < bitmap.rows; ++row) {
            // Rows can be padded, so the pitch leads from one to the next and only the width is
            // copied.
            const uint8_t* const from = bitmap.buffer + ptrdiff_t(row) * bitmap.pitch;
            picture.coverage.insert(picture.coverage.end(), from, from + bitmap.width);
        }
    }
    // Frees the bitmap, or the outline if rendering failed.
    FT_Done_Glyph(glyph);
    return picture;
}
