/*
 * Turns a text into coloured glyphs and breaks them into lines. shape comes first: read takes out
 * the colour tags, then runs of characters with one typeface go to Typeface::shape. breakLines
 * places these glyphs and can be called again with another width without shaping anew. width and
 * placeOf read the lines, so they need breakLines after each shape, which clears them. Glyphs
 * refer to characters by their index after tags and dropped characters are gone, not by bytes of
 * the given text.
 */
#include "platform/TextLayout.h"

#include "core/base/Text.h"
#include "platform/Font.h"
#include "platform/LineBreaks.h"

namespace {
bool isBlank(char32_t c) {
    return c == ' ' || c == 0x3000;
}
/// Characters that show nothing, or turn the direction of the text around them.
bool isDropped(char32_t c) {
    // The newline stays because shape makes a line break of it. A carriage return goes, so "\r\n"
    // is one break.
    return (c < 0x20 && c != '\n') || (c >= 0x7F && c < 0xA0) || c == 0xFEFF || c == 0x200E || c == 0x200F ||
           (c >= 0x2028 && c <= 0x202E) || (c >= 0x2066 && c <= 0x2069);
}
/// Stays in the font of the character that it changes.
bool joinsLast(char32_t c) {
    return (c >= 0x300 && c < 0x370) || c == 0x200D || (c >= 0xFE00 && c <= 0xFE0F);
}

/// Takes a colour tag off the front of the text. The colour is none for an end tag.
struct ColorTag {
    bool found = false;
    std::optional<Color> color;

    // Moves the text on only when a whole tag with a readable colour was found; otherwise the
    // caller reads it as plain characters.
    explicit ColorTag(std::string_view& text) {
        constexpr std::string_view Begin = "<color=", End = "</color>";
        if (equalsIgnoringCase(text.substr(0, End.size()), End)) {
            found = true;
            text.remove_prefix(End.size());
        } else if (equalsIgnoringCase(text.substr(0, Begin.size()), Begin)) {
            const size_t end = text.find('>');
            if (end == text.npos) return;
            color = parseColor(text.substr(Begin.size(), end - Begin.size()));
            found = color.has_value();
            if (found) text.remove_prefix(end + 1);
        }
    }
};
}  // namespace

void TextLayout::read(std::string_view text, bool markup) {
    _characters.clear();
    _colors.clear();
    // The colours around the current place, so that an end tag brings back the one further out.
    std::vector<std::optional<Color>> open;
    while (!text.empty()) {
        if (markup && text.front() == '<') {
            std::string_view rest = text;
            const ColorTag tag(rest);
            // An end tag with nothing open stays text. "a<color=lime>b</color>c" gives the
            // characters abc, lime from 1 and no colour from 2.
            if (tag.found && (tag.color || !open.empty())) {
                tag.color ? open.push_back(tag.color) : open.pop_back();
                _colors.push_back({_characters.size(), open.empty() ? std::nullopt : open.back()});
                text = rest;
                continue;
            }
        }
        const char32_t character = takeCharacter(text);
        if (character == '\t') {
            _characters += U' ';
        } else if (!isDropped(character)) {
            _characters += character;
        }
    }
}

void TextLayout::shape(std::string_view text, const Font& font, bool bold, bool markup) {
    read(text, markup);
    _breaks.clear();
    _lines.clear();
    _glyphs.clear();
    // Static to keep its memory from one call to the next.
    static std::vector<Typeface::Glyph> shaped;
    shaped.clear();
    for (size_t i = 0; i < _characters.size();) {
        if (_characters[i] == '\n') {
            shaped.push_back({nullptr, 0, uint32_t(i), 0, {}});
            ++i;
            continue;
        }
        const Typeface* const typeface = font.typefaceFor(_characters[i], bold);
        size_t end = i + 1;
        while (end < _characters.size() && _characters[end] != '\n' &&
               (joinsLast(_characters[end]) || font.typefaceFor(_characters[end], bold) == typeface)) {
            ++end;
        }
        // Characters that no typeface has get no glyph, so glyph indices and character indices can
        // drift apart.
        if (typeface) typeface->shape(_characters, i, end - i, Font::language(), shaped);
        i = end;
    }

    auto change = _colors.begin();
    std::optional<Color> color;
    _glyphs.reserve(shaped.size());
    for (const Typeface::Glyph& glyph : shaped) {
        // Needs glyphs in the order of their characters. Of several changes at one place the last
        // counts, and a glyph for several characters takes the colour of the first.
        for (; change != _colors.end() && change->from <= glyph.character; ++change) color = change->color;
        _glyphs.push_back({glyph, 0, color});
    }
}

// Several glyphs can show one character and must stay together. Needs a glyph that is not the
// first, and _breaks filled.
bool TextLayout::mayBreakBefore(size_t glyph) const {
    return _breaks[_glyphs[glyph].character] && _glyphs[glyph - 1].character != _glyphs[glyph].character;
}

void TextLayout::breakLines(float width) {
    _lines.clear();
    size_t first = 0;
    float x = 0;
    for (size_t i = 0; i < _glyphs.size(); ++i) {
        Glyph& glyph = _glyphs[i];
        if (!glyph.typeface) {
            endLine(first, i);
            first = i + 1;
            x = 0;
            continue;
        }
        // Blanks may hang over the edge, so they do not push a word down. The first glyph of a
        // line stays however wide it is.
        if (x + glyph.advance > width && i > first && !isBlank(_characters[glyph.character])) {
            // Only a text that grows too wide pays for this; shape clears the result.
            if (_breaks.empty()) findLineBreaks(_characters, _breaks);
            size_t at = i;
            while (at > first && !mayBreakBefore(at)) --at;
            if (at == first) {  // a word wider than a line ends wherever it must
                // Goes back to the first glyph of the same character. If that begins the line, the
                // glyph is placed in spite of its width.
                at = i;
                while (at > first && _glyphs[at - 1].character == _glyphs[at].character) --at;
            }
            if (at > first) {
                endLine(first, at);
                first = at;
                x = 0;
                // The loop's step leads to at, and the glyphs from there are placed anew. With
                // advances of 1 and width 4, "ab cde" overflows at d, goes back to c, and the
                // first line has width 2.
                i = at - 1;
                continue;
            }
        }
        glyph.x = x;
        x += glyph.advance;
    }
    // Also for an empty rest, so there is at least one line, and a newline at the end gives an
    // empty last one.
    endLine(first, _glyphs.size());
}

void TextLayout::endLine(size_t first, size_t end) {
    size_t last = end;
    while (last > first && isBlank(_characters[_glyphs[last - 1].character])) --last;
    _lines.push_back({first, end, last > first ? _glyphs[last - 1].x + _glyphs[last - 1].advance : 0});
}

float TextLayout::width() const {
    float widest = 0;
    for (const Line& line : _lines) widest = std::max(widest, line.width);
    return widest;
}

TextLayout::Place TextLayout::placeOf(size_t character) const {
    float end = 0;
    for (size_t i = 0; i < _lines.size(); ++i) {
        const Line& line = _lines[i];
        end = 0;
        for (size_t g = line.first; g < line.end; ++g) {
            if (_glyphs[g].character >= character) return {int(i), _glyphs[g].x};
            end = _glyphs[g].x + _glyphs[g].advance;
        }
        const bool endsHere = line.end < _glyphs.size() && !_glyphs[line.end].typeface;
        if (endsHere && _glyphs[line.end].character >= character) return {int(i), end};
    }
    return {int(_lines.size()) - 1, end};
}
