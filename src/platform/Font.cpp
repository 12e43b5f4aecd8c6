/*
 * Maps the font names used by the game to lists of font families and finds, for a character, the
 * first family in the list that has it. Font::find chooses among a fixed set of fonts; typefaceFor
 * walks the chosen font's families through typeface, which tries each file once and keeps it open.
 * Fonts share these open typefaces, because they are kept by family and boldness and not by font.
 */
#include "platform/Font.h"

#include <array>

#include "core/base/JsonText.h"
#include "core/base/Static.h"
#include "core/base/Text.h"
#include "platform/Log.h"
#include "platform/Typeface.h"

namespace {
constexpr const char* Folder = "/usr/share/fonts/";

enum Family { Gothic, Round, Latin, Thai, Han };
struct FamilyFiles {
    const char* normal;
    const char* bold;
    int index;  // within its collection
};
// Family values are positions in this table, so both must keep the same order.
constexpr FamilyFiles Files[] = {
    {"truetype/nanum/NanumGothic.ttf", "truetype/nanum/NanumGothicBold.ttf", 0},
    {"truetype/nanum/NanumSquareRoundB.ttf", "truetype/nanum/NanumSquareRoundB.ttf", 0},
    {"truetype/noto/NotoSans-Regular.ttf", "truetype/noto/NotoSans-Bold.ttf", 0},
    {"truetype/noto/NotoSansThai-Regular.ttf", "truetype/noto/NotoSansThai-Bold.ttf", 0},
    {"opentype/noto/NotoSansCJK-Regular.ttc", "opentype/noto/NotoSansCJK-Bold.ttc", 1},
};

const Typeface* typeface(int family, bool bold) {
    struct Place {
        bool tried = false;
        std::unique_ptr<Typeface> typeface;
    };
    static std::array<std::array<Place, 2>, std::size(Files)> opened;
    Place& place = opened[size_t(family)][bold];
    if (!place.tried) {
        // Set before opening, so that a missing file is tried and logged once and not for each
        // character.
        place.tried = true;
        const FamilyFiles& files = Files[family];
        const std::string file = std::string(Folder) + (bold ? files.bold : files.normal);
        place.typeface = Typeface::open(file, files.index);
        if (!place.typeface) logError("no font " + file);
    }
    return place.typeface.get();
}

Static<std::string> currentLanguage;
}  // namespace

Shared<Font> Font::find(std::string_view path) {
    static const std::array fonts = {
        make<Font>("NanumGothic", std::vector<int>{Gothic, Latin, Thai, Han}),
        make<Font>("Maple Bold", std::vector<int>{Round, Gothic, Latin, Thai, Han}),
        make<Font>("Noto Sans Thai UI Regular", std::vector<int>{Thai, Latin, Han}),
        make<Font>("Arial", std::vector<int>{Latin, Thai, Han}),
    };
    // Without a slash rfind gives npos, and npos + 1 wraps to 0, which keeps the whole text.
    // Fonts/Maple Bold.ttf becomes Maple Bold.
    std::string_view name = path.substr(path.rfind('/') + 1);
    if (name.ends_with(".ttf")) name.remove_suffix(4);
    for (const Shared<Font>& font : fonts) {
        if (equalsIgnoringCase(font->name, name)) return font;
    }
    return nullptr;
}

const Typeface* Font::typefaceFor(char32_t character, bool bold) const {
    for (const int family : _families) {
        const Typeface* const found = typeface(family, bold);
        if (found && found->has(character)) return found;
    }
    // No family has the character; the first one's typeface is asked for all the same.
    return typeface(_families.front(), bold);
}

void Font::setLanguage(const std::string& language) {
    currentLanguage = language;
}
const std::string& Font::language() {
    return currentLanguage;
}

void readValue(JsonReader& reader, Shared<Font>& font) {
    const std::string name = reader.readText();
    font = Font::find(name);
    if (!font) reader.failHere("no font is called \"" + name + "\"");
}
