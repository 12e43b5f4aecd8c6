/*
 * Draws text in three cached steps: shaping it into glyphs, breaking these into lines, and finding
 * the glyphs' pictures. Each step remembers the values it was made from and is repeated when they
 * differ. layOut does the first two and has to run before _layout or _size is read, so draw,
 * textSize and caret begin with it. Each new breaking raises _layouts, which is part of what
 * findPictures depends on, so new lines also lead to new pieces.
 */
#include "platform/Label.h"

#include "platform/Element.h"
#include "platform/GlyphPages.h"
#include "platform/SceneObject.h"

COMPONENT(Label);

namespace {
constexpr float Smallest = 0.5f;  // share of its size to which a text shrinks
constexpr int MostPixels = 200;   // larger glyphs are drawn from these
// The middle of capital letters and Hangul, above the foot of the line.
constexpr float Middle = 0.36f;

bool isBold(FontStyle style) {
    return style == FontStyle::Bold || style == FontStyle::BoldAndItalic;
}
bool isItalic(FontStyle style) {
    return style == FontStyle::Italic || style == FontStyle::BoldAndItalic;
}
}  // namespace

void Label::describe(ComponentType& type) {
    Visual::describe(type);
    type.FIELDS(text, font, fontSize, fontStyle, markup, align, place, lineHeight, wrap, shrink, outline,
                outlineColor, shadow, shadowColor);
}

// The layout measures in font sizes: a room 300 wide at size 30 holds lines of 10. The lines stay
// broken for the size tried last, so the last call decides what is drawn.
bool Label::fits(float size, Vec2 room) const {
    _layout.breakLines(wrap ? room.x / size : INFINITY);
    return _layout.width() * size <= room.x && float(_layout.lines().size()) * lineHeight * size <= room.y;
}

void Label::layOut() const {
    const bool bold = isBold(fontStyle);
    if (text != _shaped.text || font != _shaped.font || bold != _shaped.bold || markup != _shaped.markup ||
        Font::language() != _shaped.language || _layout.lines().empty()) {
        _shaped = {text, Font::language(), font, bold, markup};
        // Forgotten, so that new glyphs get their lines even if size and rectangle stayed the
        // same.
        _broken = {};
        if (!font) {
            _layout = {};
            return;
        }
        _layout.shape(text, *font, bold, markup);
    }
    const Rect rect = element().rect();
    const bool limited = (wrap || shrink) && rect.width > 0;
    // The height counts only for shrinking; without it, a change of height alone breaks no lines
    // anew.
    const Broken wanted{fontSize, lineHeight, limited ? Vec2{rect.width, shrink ? rect.height : 0} : Vec2{}};
    if (wanted == _broken) return;
    _broken = wanted;
    ++_layouts;
    _size = fontSize;
    if (!limited || !shrink) {
        _layout.breakLines(limited && wrap ? rect.width / _size : INFINITY);
        return;
    }
    if (fits(_size, wanted.room)) return;
    // Between a size that is surely allowed and one that is too large.
    float small = _size * Smallest, large = _size;
    // Six halvings narrow the range to a 64th: for size 36, from 18 wide to about 0.28.
    for (int i = 0; i < 6; ++i) {
        const float middle = (small + large) / 2;
        (fits(middle, wanted.room) ? small : large) = middle;
    }
    _size = small;
    // The last size tried may have been one that was too large, so the lines are broken again for
    // the chosen one. At the smallest size the text is kept even if it still doesn't fit.
    fits(_size, wanted.room);
}

Vec2 Label::textSize() const {
    layOut();
    return {_layout.width() * _size, float(_layout.lines().size()) * lineHeight * _size};
}

/// The pen at the start of a line, in local units.
Vec2 Label::startOf(size_t line) const {
    const Rect rect = element().rect();
    const float width = _layout.lines()[line].width * _size, height = lineHeight * _size;
    const float all = height * float(_layout.lines().size());
    const float x = align == TextAlign::Left     ? rect.x
                    : align == TextAlign::Center ? rect.x + (rect.width - width) / 2
                                                 : rect.x + rect.width - width;
    // The upper edge of the whole block of lines, with y growing upwards: 60 of text in the middle
    // of a rectangle from 0 to 100 starts at 80.
    const float top = place == TextPlace::Top      ? rect.y + rect.height
                      : place == TextPlace::Middle ? rect.y + (rect.height + all) / 2
                                                   : rect.y + all;
    // Half a line down, then lower by Middle, which puts the middle of the capitals on the middle
    // of the line. At size 36 and line height 1.25 the first pen is 22.5 + 12.96 = 35.46 below the
    // top.
    return {x, top - height * (float(line) + 0.5f) - Middle * _size};
}

Rect Label::caret(int character) const {
    layOut();
    // Without a font there are no lines, and startOf would read past their end.
    if (_layout.lines().empty()) return {};
    const TextLayout::Place place = _layout.placeOf(size_t(std::max(character, 0)));
    const Vec2 start = startOf(size_t(place.line));
    // Reaches from 0.19 font sizes below the pen to 0.91 above it, which is centred on Middle.
    return {start.x + place.x * _size, start.y + (Middle - 0.55f) * _size, 0, 1.1f * _size};
}

void Label::findPictures(const Pictured& wanted) {
    _pictured = wanted;
    _pieces.clear();
    const float scale = wanted.scale;
    const int real = std::max(int(_size * scale + 0.5f), 1);
    const int pixels = std::min(real, MostPixels);
    // Above the cap the pictures are enlarged when drawn: 300 real pixels use pictures of 200 and
    // a stretch of 1.5.
    _stretch = float(real) / float(pixels);
    // In quarters of a picture's pixel, rounded: an outline of 1.5 at scale 2 and stretch 1 gives
    // 12.
    const int rim = int(outline * scale / _stretch * 4 + 0.5f);
    for (size_t i = 0; i < _layout.lines().size(); ++i) {
        const TextLayout::Line& line = _layout.lines()[i];
        const Vec2 start = startOf(i);
        for (size_t g = line.first; g < line.end; ++g) {
            const TextLayout::Glyph& glyph = _layout.glyphs()[g];
            const GlyphPicture& picture = GlyphPages::find(*glyph.typeface, glyph.id, pixels, 0);
            // Glyphs without a picture, which have nothing to draw, need no piece.
            if (!picture.page) continue;
            const Vec2 pen{start.x + (glyph.x + glyph.offset.x) * _size, start.y + glyph.offset.y * _size};
            // Pens are rounded to whole pixels. The pieces point to the pictures of GlyphPages,
            // whose version is therefore part of Pictured.
            _pieces.push_back({&picture,
                               rim ? &GlyphPages::find(*glyph.typeface, glyph.id, pixels, rim) : &picture,
                               {std::round(pen.x * scale), std::round(pen.y * scale)},
                               glyph.color});
        }
    }
}

void Label::drawPieces(DrawList& list, Vec2 shift, const GlyphPicture* Piece::*picture, Color color,
                       bool ownColors) {
    const Transform& world = object().world();
    const float pixel = 1 / _pictured.scale;  // in local units
    const Vec2 right = world.axisX.xy() * pixel, up = world.axisY.xy() * pixel;
    Vec2 origin = world.origin.xy();
    if (right.y == 0 && up.x == 0 && _lastScale == _pictured.scale) {
        // Upright text at its real size lies exactly on the screen's pixels.
        const float real = list.pixelsPerUnit;
        origin = {list.view.x + std::round((origin.x - list.view.x) * real) / real,
                  list.view.y + std::round((origin.y - list.view.y) * real) / real};
    }
    const float slant = isItalic(fontStyle) ? 0.2f : 0;
    for (const Piece& piece : _pieces) {
        const GlyphPicture& glyph = *(piece.*picture);
        const Vec2 size{glyph.area.width * _stretch, glyph.area.height * _stretch};
        const Vec2 low = glyph.offset * _stretch + shift;
        // Slants about the foot of the line: a picture from 5 below it to 20 above moves 1 to the
        // left at its lower edge and 4 to the right at its upper one.
        const float x = piece.pen.x + low.x + slant * low.y, y = piece.pen.y + low.y;
        const Vec2 corner = origin + right * x + up * y;
        const Vec2 width = right * size.x, height = up * size.y + right * (slant * size.y);
        Color own = ownColors && piece.color ? *piece.color : color;
        // A color from the markup replaces the label's but still fades with it.
        if (ownColors && piece.color) own.a *= color.a;
        list.quad(glyph.page, {corner, corner + width, corner + width + height, corner + height}, glyph.area,
                  own);
    }
}

void Label::draw(DrawList& list) {
    if (text.empty() || color.a <= 0) return;
    layOut();

    const Transform& world = object().world();
    const float scale = world.axisY.length() * list.pixelsPerUnit;
    if (scale <= 0) return;
    // While the text grows or shrinks its pictures stay, unless they would get blurred. Once it stands still
    // they are made for its real size.
    const float change = scale / _pictured.scale;
    // Pictures made for scale 2 serve a moving text at 2.5, but not at 3.2. On the first draw the
    // old scale is 0, so the ratio is infinite and pictures are made for the real scale.
    const bool moves = scale != _lastScale && change > 0.5f && change < 1.5f;
    _lastScale = scale;
    const Pictured wanted{_layouts, GlyphPages::version(), moves ? _pictured.scale : scale,
                          outline,  element().rect(),      align,
                          place};
    if (wanted != _pictured) findPictures(wanted);

    const auto faded = [&](Color under) {
        under.a *= color.a;
        return under;
    };
    const bool hasRim = outline > 0;
    if (shadow > 0) {
        // With an outline the shadow is cast by the wider rim pictures. It is drawn first, then
        // the rim, then the glyphs, as each covers the one before.
        drawPieces(list, {0, -std::round(shadow * _pictured.scale)}, hasRim ? &Piece::rim : &Piece::glyph,
                   faded(shadowColor), false);
    }
    if (hasRim) drawPieces(list, {}, &Piece::rim, faded(outlineColor), false);
    drawPieces(list, {}, &Piece::glyph, color, true);
}
