#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "platform/Geometry.h"

/// One font file: which characters it has, how they stand side by side, and what they look like.
class Typeface {
public:
    /// A glyph where it stands in its text; distances count in the font's size.
    struct Glyph {
        const Typeface* typeface;
        uint32_t id;
        uint32_t character;  // the first one that it shows, as an index into the text
        float advance;
        Vec2 offset;
    };
    /// How much of each pixel a glyph covers, top row first.
    struct Picture {
        int left = 0, bottom = 0;  // of its lower left corner, from the pen
        int width = 0, height = 0;
        std::vector<uint8_t> coverage;
    };

    /// Null when no such file can be read. A collection holds several typefaces.
    static std::unique_ptr<Typeface> open(const std::string& file, int index);
    ~Typeface();

    bool has(char32_t character) const;
    /// Adds the glyphs of a part of the text. The language, such as "ja", picks the form of Han characters.
    void shape(std::u32string_view text, size_t first, size_t count, const std::string& language,
               std::vector<Glyph>& glyphs) const;
    /// The glyph at a real size; with a rim, as the shape that lies around it, in 1/4 pixels.
    Picture draw(uint32_t glyph, int pixels, int rim) const;

private:
    struct Files;
    explicit Typeface(std::unique_ptr<Files> files);
    std::unique_ptr<Files> _files;
};
