#pragma once
#include <string>
#include <vector>

#include "core/base/Shared.h"
#include "platform/Bundle.h"
#include "platform/Label.h"
#include "platform/Visual.h"

struct Sprite;

/// Pictures of signs by their numbers: 0 to 9 are the digits, 10 to 26 the letters A to Q.
struct SpriteFont {
    std::vector<Shared<Sprite>> signs;
};
/// The signs are the pictures named "0", "1" and so on.
template <>
Shared<SpriteFont> Bundle::load(std::string_view name);

/// A number made of pictures: `<sprite=7>` shows a sign of the font, a blank keeps some room. All else, and
/// whatever the font lacks, shows nothing.
class SpriteLabel : public Visual {
public:
    void describe(ComponentType& type);

    std::string text;
    Shared<SpriteFont> spriteFont;
    float fontSize = 80;  // as high as the pictures
    float alpha = 1;
    TextAlign align = TextAlign::Center;

    void draw(DrawList& list) override;

private:
    struct Sign {
        const Sprite* sprite;
        float x;  // of its visible part, in font sizes
    };
    void layOut();

    std::vector<Sign> _signs;
    float _width = 0;  // in font sizes
    std::string _text;
    Shared<SpriteFont> _font;
};

class JsonReader;
void readValue(JsonReader& reader, Shared<SpriteFont>& value);
