#pragma once
#include <string>

#include "platform/Font.h"
#include "platform/TextLayout.h"
#include "platform/Visual.h"

struct GlyphPicture;

NAMED_ENUM(TextAlign, Left, Center, Right)
NAMED_ENUM(TextPlace, Top, Middle, Bottom)

/// Text in the rectangle of its element. Every field may be changed at any time; a label that stays as it is
/// costs nothing but its drawing.
class Label : public Visual {
public:
    void describe(ComponentType& type);

    std::string text;
    Shared<Font> font = Font::find("NanumGothic");
    float fontSize = 36;
    FontStyle fontStyle = FontStyle::Normal;
    /// `<color=lime>` ... `</color>`. Off for whatever other players have written.
    bool markup = true;

    TextAlign align = TextAlign::Center;
    TextPlace place = TextPlace::Middle;
    float lineHeight = 1.25f;  // in font sizes
    bool wrap = false;
    /// Makes the text smaller until it fits, at most to the half.
    bool shrink = false;

    // For texts on pictures; 0 for none.
    float outline = 0;
    Color outlineColor = Color::rgb(0x241A3D);
    float shadow = 0;  // how far it falls
    Color shadowColor = Color::rgb(0x241A3D, 0.5f);

    /// What the text takes up, with its lines broken to the element's width if it wraps.
    Vec2 textSize() const;
    /// Where the caret stands before a character: a line without width, as high as the text.
    Rect caret(int character) const;

    void draw(DrawList& list) override;

private:
    /// All that the glyphs hang on, as it was when they were found.
    struct Shaped {
        std::string text, language;
        Shared<Font> font;
        bool bold = false, markup = false;
    };
    /// And what the lines hang on.
    struct Broken {
        float fontSize = 0, lineHeight = 0;
        Vec2 room;  // 0: any
        friend bool operator==(const Broken&, const Broken&) = default;
    };
    /// And what the pictures hang on.
    struct Pictured {
        uint32_t layout = 0, pages = 0;
        float scale = 0;  // real pixels in one local unit
        float outline = 0;
        Rect rect;
        TextAlign align = TextAlign::Left;
        TextPlace place = TextPlace::Top;
        friend bool operator==(const Pictured&, const Pictured&) = default;
    };
    struct Piece {
        const GlyphPicture* glyph;
        const GlyphPicture* rim;
        Vec2 pen;  // in real pixels
        std::optional<Color> color;
    };

    void layOut() const;
    bool fits(float size, Vec2 room) const;
    Vec2 startOf(size_t line) const;
    void findPictures(const Pictured& wanted);
    void drawPieces(DrawList& list, Vec2 shift, const GlyphPicture* Piece::*picture, Color color,
                    bool ownColors);

    mutable Shaped _shaped;
    mutable Broken _broken;
    mutable TextLayout _layout;
    mutable float _size = 0;  // of the font, in local units, shrunk or not
    mutable uint32_t _layouts = 0;
    Pictured _pictured;
    float _lastScale = 0;
    float _stretch = 1;  // of pictures that are smaller than the real size
    std::vector<Piece> _pieces;
};
