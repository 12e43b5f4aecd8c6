/*
 * Checks that a label turns tags such as <sprite=5> into signs of its sprite font, and that the
 * damage fonts of each listed language can be loaded. The label tests need no picture: the made
 * font places sign n at a known spot on a blank texture, and signsOf works the numbers back out of
 * the drawn vertices. The last test reads the real bundles from the app folder.
 */
#include "platform/SpriteLabel.h"

#include "GameTest.h"
#include "platform/Element.h"
#include "platform/Files.h"
#include "platform/Sprite.h"

namespace {
struct SpriteLabelTest : GameTest {
    /// Each sign is ten pixels wide and begins on the texture at ten times its number.
    Shared<SpriteFont> makeFont() {
        const auto texture = make<Texture>(512, 16, std::vector<uint8_t>(512 * 16 * 4));
        Shared<SpriteFont> font = New;
        for (int i = 0; i < 27; ++i) {
            Shared<Sprite> sprite = New;
            sprite->texture = texture;
            sprite->area = {i * 10.0f, 0, 10, 16};
            sprite->size = {10, 16};
            font->signs.push_back(sprite);
        }
        return font;
    }
    std::vector<int> signsOf(SpriteLabel& label) {
        DrawList list;
        label.draw(list);
        std::vector<int> signs;
        // A sign has four vertices, and the first lies on its left edge. Sign 26 begins at 260 of
        // 512, so u * 51.2 gives 26 again.
        for (size_t i = 0; i < list.vertices().size(); i += 4) {
            signs.push_back(static_cast<int>(std::lround(list.vertices()[i].u * 51.2f)));
        }
        return signs;
    }
};
}  // namespace

TEST_F(SpriteLabelTest, ShowsTheSignsOfItsFont) {
    SceneObject& object = SceneObject::create("number");
    object.add<Element>();
    auto& label = object.add<SpriteLabel>();
    label.text = "<sprite=1><sprite=0><sprite=26> <sprite=5>";
    EXPECT_EQ(signsOf(label), std::vector<int>());  // without a font
    label.spriteFont = New;
    EXPECT_EQ(signsOf(label), std::vector<int>());  // with an empty one
    label.spriteFont = makeFont();
    // The blank between two tags draws nothing.
    EXPECT_EQ(signsOf(label), (std::vector<int>{1, 0, 26, 5}));
    // Signs run from 0 to 26, so 27 is skipped, as are the plain 7 and the x that is no number.
    // The last tag counts even without its closing bracket.
    label.text = "<sprite=27>7<sprite=x><sprite=2><sprite=3";
    EXPECT_EQ(signsOf(label), (std::vector<int>{2, 3}));
}

TEST_F(SpriteLabelTest, EveryLanguageHasAllDamageNumbers) {
    for (const char* language :
         {"Korean", "English", "Thai", "Vietnamese", "ChineseSimplified", "ChineseTraditional", "Japanese"}) {
        for (const char* kind :
             {"normal", "critical", "damaged", "heal", "normal_friend", "critical_friend"}) {
            const std::string path = std::string("/Datas/DamageFont/") + language + "/" + kind;
            const Shared<Bundle> bundle = Bundle::open(Files::appFolder() + path);
            // Stops here with the path, since the next line uses the bundle.
            ASSERT_TRUE(bundle) << path;
            const Shared<SpriteFont> font = bundle->load<SpriteFont>(kind);
            ASSERT_TRUE(font) << path;
            // A null entry would be a number without a picture in that language.
            EXPECT_EQ(std::count(font->signs.begin(), font->signs.end(), nullptr), 0) << path;
        }
    }
}
