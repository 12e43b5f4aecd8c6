#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "platform/Typeface.h"

class Font;

/// A text as glyphs in lines. All distances count in the font's size, so that it fits every size.
class TextLayout {
public:
    struct Glyph : Typeface::Glyph {
        float x = 0;  // of the pen, from the start of its line
        std::optional<Color> color;
    };
    struct Line {
        size_t first, end;  // glyphs
        float width;        // without the blanks at its end
    };

    /// With mark-up, `<color=lime>` or `<color=#rrggbb>` and `</color>` colour what they enclose; whatever
    /// else looks like a tag is text.
    void shape(std::string_view text, const Font& font, bool bold, bool markup);
    /// Begins new lines where they would grow wider.
    void breakLines(float width);

    const std::vector<Glyph>& glyphs() const { return _glyphs; }
    const std::vector<Line>& lines() const { return _lines; }
    float width() const;
    /// Where the pen stands before a character.
    struct Place {
        int line;
        float x;
    };
    Place placeOf(size_t character) const;

private:
    struct ColorChange {
        size_t from;  // character
        std::optional<Color> color;
    };
    void read(std::string_view text, bool markup);
    void endLine(size_t first, size_t end);
    bool mayBreakBefore(size_t glyph) const;

    std::u32string _characters;
    std::vector<ColorChange> _colors;
    std::vector<Glyph> _glyphs;  // a line break is one without typeface
    std::vector<Line> _lines;
    std::vector<bool> _breaks;  // before which characters; found when it is first needed
};
