/*
 * Shows text made of numbered sprite tags as a row of pictures. draw() compares text and font with
 * the copies that layOut() kept and lays out again only when one differs. Positions are kept in
 * font sizes, so a new fontSize, alignment or rectangle needs no new layout.
 */
#include "platform/SpriteLabel.h"

#include "core/base/Text.h"
#include "platform/Atlas.h"
#include "platform/Element.h"
#include "platform/ReadResource.h"
#include "platform/SceneObject.h"
#include "platform/Sprite.h"

COMPONENT(SpriteLabel);

namespace {
constexpr int SignCount = 27;
constexpr float Blank = 0.25f;
// The outlines of neighbours overlap a little.
constexpr float Closer = 0.06f;
}  // namespace

template <>
Shared<SpriteFont> Bundle::load(std::string_view name) {
    const Shared<Atlas> atlas = load<Atlas>(std::string(name) + "Atlas");
    if (!atlas) return nullptr;
    Shared<SpriteFont> font = New;
    // A sign's index must equal its number, so a picture that is not found still keeps its slot;
    // layOut() skips empty ones.
    for (int i = 0; i < SignCount; ++i) font->signs.push_back(atlas->sprite(std::to_string(i)));
    return font;
}

void readValue(JsonReader& reader, Shared<SpriteFont>& value) {
    readResource(reader, value, "sprite font");
}

void SpriteLabel::describe(ComponentType& type) {
    Visual::describe(type);
    type.FIELDS(text, spriteFont, fontSize, alpha, align);
}

void SpriteLabel::layOut() {
    _text = text;
    _font = spriteFont;
    _signs.clear();
    _width = 0;
    if (!_font) return;
    constexpr std::string_view Begin = "<sprite=";
    for (std::string_view rest = _text; !rest.empty();) {
        if (!rest.starts_with(Begin)) {
            if (rest.front() == ' ') _width += Blank;
            rest.remove_prefix(1);
            continue;
        }
        // Without a closing bracket the tag reaches to the end of the text: "<sprite=7" still
        // shows 7, and nothing is left to read.
        const size_t end = std::min(rest.find('>'), rest.size());
        const auto number = parseInt(rest.substr(Begin.size(), end - Begin.size()));
        rest.remove_prefix(std::min(end + 1, rest.size()));
        if (!number || *number < 0 || *number >= int(_font->signs.size())) continue;
        const Sprite* const sprite = _font->signs[size_t(*number)].get();
        if (!sprite) continue;
        _signs.push_back({sprite, _width});
        // Only the visible part counts: 60 pixels wide in a picture 100 high moves on by 0.6 -
        // 0.06 = 0.54 font sizes.
        _width += sprite->area.width / sprite->size.y - Closer;
    }
}

void SpriteLabel::draw(DrawList& list) {
    if (text != _text || spriteFont != _font) layOut();
    if (_signs.empty()) return;
    const Rect rect = element().rect();
    // Negative when the signs are wider than the rectangle; centred, they then stick out equally
    // on both sides.
    const float free = rect.width - _width * fontSize;
    const float left = rect.x + (align == TextAlign::Left ? 0 : align == TextAlign::Center ? free / 2 : free);
    const float low = rect.y + (rect.height - fontSize) / 2;
    Color shown = color;
    shown.a *= alpha;
    for (const Sign& sign : _signs) {
        const Sprite& sprite = *sign.sprite;
        const float scale = fontSize / sprite.size.y;
        // Moves the whole picture left by its cut rim, so that the visible part starts at sign.x.
        // At font size 80 a picture 100 high with a rim of 10 moves by 8.
        const Rect whole{left + sign.x * fontSize - sprite.offset.x * scale, low, sprite.size.x * scale,
                         fontSize};
        list.sprite(sprite, object().world(), whole, shown);
    }
}
