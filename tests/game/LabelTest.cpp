/*
 * Checks labels by what they draw and measure: the colours that mark-up gives, alignment, line
 * breaks, shrinking and the caret. The helpers draw a label into a list of their own and reduce it
 * to a string of colours or a bounding box, so no device is needed. Most tests change a label and
 * read it again at once, which shows that a kept layout is renewed when something it depends on
 * changes. The last test checks the rules for line breaks without a label.
 */
#include "platform/Label.h"

#include "GameTest.h"
#include "platform/Element.h"
#include "platform/GlyphPages.h"
#include "platform/LineBreaks.h"

namespace {
struct LabelTest : GameTest {
    Label& makeLabel(std::string text, Vec2 size = {400, 60}) {
        SceneObject& object = SceneObject::create("label");
        object.add<Element>().setSize(size);
        auto& label = object.add<Label>();
        label.text = std::move(text);
        return label;
    }
    /// The colours of its letters, in order: `r` red, `g` green, `w` white, `?` anything else.
    std::string colorsOf(Label& label) {
        DrawList list;
        label.draw(list);
        std::string colors;
        // A letter is a quad of four vertices in one colour, so the first of each four is enough.
        for (size_t i = 0; i < list.vertices().size(); i += 4) {
            const uint32_t color = list.vertices()[i].color;
            colors += color == 0xFF0000FF ? 'r' : color == 0xFF00FF00 ? 'g' : color == ~0u ? 'w' : '?';
        }
        return colors;
    }
    Rect drawnArea(Label& label) {
        DrawList list;
        label.draw(list);
        // Begins inside out so that the first vertex sets both corners. A label that draws nothing
        // would give a negative size.
        Vec2 low{1e9f, 1e9f}, high{-1e9f, -1e9f};
        for (const DrawList::Vertex& vertex : list.vertices()) {
            low = {std::min(low.x, vertex.x), std::min(low.y, vertex.y)};
            high = {std::max(high.x, vertex.x), std::max(high.y, vertex.y)};
        }
        return {low.x, low.y, high.x - low.x, high.y - low.y};
    }
};
}  // namespace

TEST_F(LabelTest, ColoursWhatItsMarkUpEncloses) {
    const std::pair<const char*, const char*> cases[] = {
        {"a<color=Red>bc</color>d", "wrrw"},
        {"<color=#00ff00>a<color=red>b</color>c</color>d", "grgw"},
        {"<color=lime>a", "g"},                         // to the end
        {"a</color>", "wwwwwwwww"},                     // ends nothing: text
        {"<color=nix>a", "wwwwwwwwwwww"},               // no colour: text
        {"<b>a", "wwww"},                               // no tag of ours
        {"<color=red", "wwwwwwwwww"},                   // broken off
        {"a\xFF<color=red>\xEA\xB0</color>b", "wwrrw"}  // each broken byte shows that it is one
    };
    // Mark-up that is not understood stays text, so its characters are counted: "a</color>" shows
    // 1 + 8 letters. The two bytes of a cut-off character show as two signs, both in the colour
    // around them.
    for (const auto& [text, colors] : cases) EXPECT_EQ(colorsOf(makeLabel(text)), colors) << text;

    Label& written = makeLabel("<color=red>a</color>");
    written.markup = false;
    // 11 + 1 + 8 characters, tags included.
    EXPECT_EQ(colorsOf(written), "wwwwwwwwwwwwwwwwwwww");
}

TEST_F(LabelTest, LettersFindTheirPicturesAgainWhenTheirPagesBeginAnew) {
    std::string manyLetters;
    // So many different letters at size 200 are more than the glyph pages hold, which makes them
    // begin anew with the next frame.
    for (char32_t each = U'가'; each < U'가' + 230; ++each) addCharacter(manyLetters, each);
    Label &label = makeLabel("ab"), &large = makeLabel(manyLetters);
    large.fontSize = 200;
    const Rect before = drawnArea(label);
    drawnArea(large);
    const uint32_t version = GlyphPages::version();
    frame();
    // Makes sure that the pages were really renewed; without that the comparison below would prove
    // nothing.
    EXPECT_NE(GlyphPages::version(), version);
    EXPECT_EQ(drawnArea(label), before);
}

TEST_F(LabelTest, ShowsEachChangeAtOnce) {
    Label& label = makeLabel("ab");
    EXPECT_EQ(colorsOf(label), "ww");
    label.text = "abc";
    EXPECT_EQ(colorsOf(label), "www");
    // Written with red first, while the vertices hold red in the lowest byte.
    label.color = Color::rgb(0xFF0000);
    EXPECT_EQ(colorsOf(label), "rrr");
    const float width = label.textSize().x;
    label.fontSize *= 2;
    EXPECT_FLOAT_EQ(label.textSize().x, 2 * width);
    label.text = "";
    EXPECT_EQ(colorsOf(label), "");
    EXPECT_EQ(label.textSize().x, 0);
    // An empty text still has the height of a line.
    EXPECT_GT(label.textSize().y, 0);
}

TEST_F(LabelTest, StandsWhereItIsAligned) {
    Label& label = makeLabel("Hxg", {600, 300});
    label.align = TextAlign::Left;
    label.place = TextPlace::Top;
    const Rect left = drawnArea(label);
    // The element's edges are at 300 and 150 from its middle. The tolerance leaves room for the
    // blank space around letters; "H" reaches up and "g" down, so both ends of the line are
    // tested.
    EXPECT_NEAR(left.x, -300, 6);
    EXPECT_NEAR(left.y + left.height, 150, 12);
    label.align = TextAlign::Right;
    label.place = TextPlace::Bottom;
    const Rect right = drawnArea(label);
    EXPECT_NEAR(right.x + right.width, 300, 6);
    EXPECT_NEAR(right.y, -150, 12);
}

TEST_F(LabelTest, BreaksLinesAndShrinksToItsElement) {
    Label& label = makeLabel("one two three four five six seven eight nine ten", {300, 400});
    // Taken before wrapping is on, while the text is a single line.
    const float lineHeight = label.textSize().y;
    label.wrap = true;
    EXPECT_LE(label.textSize().x, 300);
    EXPECT_EQ(label.textSize().y, 3 * lineHeight);
    get<Element>(label)->setSize({150, 400});
    EXPECT_GT(label.textSize().y, 3 * lineHeight);

    label.shrink = true;
    get<Element>(label)->setSize({300, 2 * lineHeight});
    EXPECT_LE(label.textSize().y, 2 * lineHeight);
    // Must still be higher than one original line: shrinking goes only as far as needed and keeps
    // the text wrapped.
    EXPECT_GT(label.textSize().y, lineHeight);

    // A word without an end is cut, and a place without room does not keep the label busy.
    label.shrink = false;
    label.text = std::string(200, 'w');
    EXPECT_LE(label.textSize().x, 300);
    get<Element>(label)->setSize({1, 1});
    label.textSize();
}

TEST_F(LabelTest, FindsTheCaretsPlace) {
    Label& label = makeLabel("ab\nc", {300, 200});
    label.align = TextAlign::Left;
    // A caret stands before the letter of its index. 2 is the end of the first line, 3 the start
    // of the second, after the line feed, and 4 the end of the text.
    EXPECT_FLOAT_EQ(label.caret(0).x, -150);
    EXPECT_GT(label.caret(1).x, label.caret(0).x);
    EXPECT_GT(label.caret(2).x, label.caret(1).x);
    EXPECT_EQ(label.caret(2).y, label.caret(0).y);
    EXPECT_FLOAT_EQ(label.caret(3).x, -150);
    EXPECT_LT(label.caret(3).y, label.caret(0).y);
    EXPECT_GT(label.caret(4).x, -150);
    label.text = "";
    EXPECT_FLOAT_EQ(label.caret(0).x, -150);
}

TEST_F(LabelTest, ACopyFollowsItsOwnElement) {
    Label& label = makeLabel("text");
    // Drawing first gives the label a finished layout, which the copy must not go on using.
    drawnArea(label);
    SceneObject& copy = SceneObject::copy(label.object());
    copy.get<Element>()->setSize({1000, 60});
    copy.get<Label>()->align = TextAlign::Left;
    // Half of the copy's own width of 1000; the first label's element would give -200.
    EXPECT_NEAR(drawnArea(*copy.get<Label>()).x, -500, 5);
}

TEST(LineBreaks, StandWhereEachScriptAllowsThem) {
    const std::pair<const char32_t*, const char32_t*> cases[] = {
        {U"two words  here", U"two |words  |here"}, {U"well-known -5 a-5", U"well-|known |-5 |a-5"},
        {U"공격력 증가", U"공격력 |증가"},          {U"月は「夜」、道", U"月|は|「夜」、|道"},
        {U"ไปโรงเรียน now", U"ไป|โรงเรียน |now"},
    };
    for (const auto& [text, expected] : cases) {
        // An entry tells whether a line may begin at that character. Spaces stay at the end of the
        // line before, a minus stays with its number, and closing marks do not begin a line. Thai
        // writes no spaces between words, so the words themselves must be known.
        std::vector<bool> before;
        findLineBreaks(text, before);
        std::u32string marked;
        for (size_t i = 0; text[i]; ++i) {
            if (before[i]) marked += U'|';
            marked += text[i];
        }
        EXPECT_EQ(marked, expected);
    }
}
