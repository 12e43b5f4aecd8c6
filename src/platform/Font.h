#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/base/Enum.h"
#include "core/base/Shared.h"

class Typeface;

NAMED_ENUM(FontStyle, Normal, Bold, Italic, BoldAndItalic)

/// A font under the name that the game knows it by. What it lacks comes from others, so that every language
/// can be read in every font.
class Font {
public:
    /// "NanumGothic", "Maple Bold", "Noto Sans Thai UI Regular" or "Arial", with or without a path; or none.
    static Shared<Font> find(std::string_view path);

    const std::string name;
    /// The first typeface that has the character. Null only where no font is installed at all.
    const Typeface* typefaceFor(char32_t character, bool bold) const;

    /// Japan, Korea and both Chinas write the same characters differently: "ja", "ko", "zh-Hans", "zh-Hant".
    static void setLanguage(const std::string& language);
    static const std::string& language();

    Font(std::string name, std::vector<int> families)
        : name(std::move(name)), _families(std::move(families)) {}

private:
    const std::vector<int> _families;  // the best first
};

/// In templates: font="Maple Bold".
class JsonReader;
void readValue(JsonReader& reader, Shared<Font>& font);
