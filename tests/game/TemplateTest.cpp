/*
 * Tests how XML templates become scene objects with filled components. TestRow and TestWindow
 * declare what a template may set on them, and the window writes each operation that is called
 * into one string, so the tests can compare calls and their order. Templates come from registered
 * text or straight from Template::read, and mistakes are compared by the line and message they
 * report.
 */
#include "platform/Template.h"

#include "GameTest.h"
#include "platform/Element.h"
#include "platform/Event.h"
#include "platform/RowTemplate.h"
#include "platform/Toggle.h"

namespace {
NAMED_ENUM(Taste, Sweet, Sour)

class TestRow : public Component {
public:
    void describe(ComponentType& type) { type.REFERENCES(icon), type.EVENTS(onPicked); }
    Ref<Element> icon;
    Event onPicked;
};
COMPONENT(TestRow);

class TestWindow : public Component {
public:
    static constexpr bool InElement = true;
    void describe(ComponentType& type) {
        // A template without title, cells or Row is refused, while badge may be missing and then
        // stays empty. Attributes set the fields; the text of an event attribute may call the
        // operations.
        type.REFERENCES(title, cells, Row), type.OPTIONAL(badge);
        type.FIELDS(count, taste, words, spot), type.EVENTS(onTold);
        type.OPERATIONS(Close, Pick, Like, Say);
    }
    void Close() { heard += "close "; }
    void Pick(int which) { heard += "pick" + toText(which) + " "; }
    void Like(Taste what) { heard += nameOf(what) + " "; }
    void Say(const std::string& what) { heard += what + " "; }

    Ref<Element> title;
    Ref<SceneObject> badge;
    List<Ref<Element>> cells;
    RowTemplate<TestRow> Row;
    List<Ref<TestRow>> rows = New;
    int count = 1;
    Taste taste = Taste::Sweet;
    List<std::string> words;
    Vec2 spot;
    // The event hands a string to its listeners. That is why onTold="Say" works without a
    // constant, while Pick, which takes a number, needs one.
    Event onTold = Event::telling<std::string>();
    std::string heard;
};
COMPONENT(TestWindow);

class TemplateTest : public GameTest {
protected:
    // Returns an empty string when the text is read without a failure, so a template that should
    // work can be tested the same way.
    static std::string failureOf(const std::string& text) {
        try {
            Template::read("test.xml", text);
        } catch (const Failure& failure) {
            return failure.what();
        }
        return "";
    }
    // Line 2 holds what is tested, in a window that needs nothing more.
    static std::string failureIn(const std::string& attributes, const std::string& inside = "") {
        return failureOf("<TestWindow " + attributes + R"(>
            )" + inside + R"(<Element name="title"/><Element name="cells"/>
            <TestRow name="Row" row="true"><Element name="icon"/></TestRow></TestWindow>)");
    }
};

TEST_F(TemplateTest, BuildsWindowsWithTheirNames) {
    setTemplateText("Prefab/Window/Test", R"xml(
        <TestWindow stretch="0" count="3" taste="Sour" words='["a","b"]' spot="4 5" onTold="Say">
            <Element name="title" top="40" left="10" right="10" height="80"/>
            <Object name="list" width="600" height="400">
                <Element name="cells" repeat="3" left="$i" width="1$i"/>
                <TestRow name="Row" row="true" onPicked="Pick(7); Say(good day)">
                    <Element name="icon"/>
                </TestRow>
            </Object>
        </TestWindow>)xml");
    const auto window = loadTemplate("Prefab/Window/test");
    // Differences in case lead to the same template object, not to a second one.
    EXPECT_EQ(window, loadTemplate("Prefab/Window/Test"));
    EXPECT_EQ(loadTemplate("Prefab/Window/None"), nullptr);

    SceneObject& screen = SceneObject::create("screen");
    // The window stretches over this 1080 x 1920 parent. The title loses 10 on both sides, 1080 -
    // 20 = 1060, and its centre lies 40 + 80 / 2 below the upper edge: 960 - 80 = 880.
    screen.add<Element>().setSize({1080, 1920});
    SceneObject& object = window->copy(&screen);
    TestWindow& made = *object.get<TestWindow>();
    EXPECT_EQ(made.count, 3);
    EXPECT_EQ(made.taste, Taste::Sour);
    EXPECT_EQ(made.words[1], "b");
    EXPECT_EQ(made.spot, Vec2({4, 5}));
    EXPECT_EQ(made.title->size(), Vec2({1060, 80}));
    EXPECT_EQ(made.title->object().position(), Vec3({0, 880, 0}));
    EXPECT_EQ(made.cells.count(), 3);
    // The repeat counts from 0, so the third cell has $i = 2 and its width "1$i" becomes 12.
    EXPECT_EQ(made.cells[2]->size(), Vec2({12, 100}));
    EXPECT_FALSE(made.badge);
    // The element marked as a row is the pattern for later rows, so a fresh copy has no TestRow
    // among its children.
    EXPECT_EQ(object.getInChildren<TestRow>(), nullptr);

    fillList(made.rows, made.Row, 2, [](TestRow& row, int i) { row.object().name = toText(i); });
    // Filling with fewer items keeps the surplus row and hides it: rows[1] is still there
    // afterwards. The rows go below "list", where their pattern stood.
    fillList(made.rows, made.Row, 1, [](TestRow&, int) {});
    EXPECT_EQ(made.rows[0]->object().parent(), object.childNamed("list"));
    EXPECT_FALSE(made.rows[1]->isShown());
    EXPECT_EQ(made.rows[0]->icon->object().parent(), &made.rows[0]->object());
    // Rows made for one copy must not reach the template or its next copy.
    EXPECT_EQ(window->copy().get<TestWindow>()->rows.count(), 0);

    // The attribute "Pick(7); Say(good day)" runs both calls in order, found on the window around
    // the row.
    made.rows[0]->onPicked.happen(*made.rows[0]);
    made.onTold.happen(made, std::string("told"));
    EXPECT_EQ(made.heard, "pick7 good day told ");
}

TEST_F(TemplateTest, PiecesStandForTheirTags) {
    setTemplateText("Piece/Frame", R"(
        <piece title="none" close="">
            <Element width="500">
                <Element name="$title"/>
                <TestRow onPicked="$close"><Element name="icon"/></TestRow>
                <Element name="inner"><content/></Element>
            </Element>
        </piece>)");
    const auto made = Template::read("test.xml", R"(
        <Element>
            <Frame title="first" height="20"/>
            <Frame width="30"><Element name="deep"/></Frame>
        </Element>)");
    const SceneObject& first = made->original().child(0);
    // The width of 500 comes from the piece and the height of 20 from the tag that uses it. The
    // second frame gives its own width, 30, which replaces the 500, and its inner element goes
    // where the piece has its content tag.
    EXPECT_EQ(first.get<Element>()->size(), Vec2({500, 20}));
    EXPECT_TRUE(first.childNamed("first"));
    EXPECT_EQ(made->original().child(1).get<Element>()->size().x, 30);
    EXPECT_TRUE(made->original().child(1).childNamed("inner")->childNamed("deep"));
}

TEST_F(TemplateTest, AnElementBelongsToTheNearestWhoAsksForIt) {
    SceneObject& outer =
        Template::read("test.xml", "<Toggle><Toggle value='true'><Element name='mark'/></Toggle></Toggle>")
            ->copy();
    // Switching on first makes the following switch off a real change. The mark belongs to the
    // inner toggle, so it must stay visible when the outer one goes off.
    outer.get<Toggle>()->setValue(true);
    outer.get<Toggle>()->setValue(false);
    EXPECT_TRUE(outer.child(0).childNamed("mark")->isShown());
}

TEST_F(TemplateTest, MistakesNameTheirLine) {
    // The surrounding window has to be valid by itself, or the cases below would report its
    // mistakes instead of their own.
    EXPECT_EQ(failureIn(""), "");
    const std::pair<std::string, std::string> mistakes[] = {
        {failureIn("", "<Elemint/>"), "test.xml:2: no component class and no piece is called Elemint"},
        {failureIn("color='red'"), "test.xml:1: <TestWindow> has no color"},
        {failureIn("count='many'"), "test.xml:1: count=\"many\": "},
        {failureIn("taste='sour'"), "test.xml:1: taste=\"sour\": "},
        {failureIn("onTold='Shout'"), "test.xml:1: nothing here offers Shout"},
        {failureIn("onTold='Pick'"), "test.xml:1: Pick needs a constant"},
        {failureIn("onTold='Pick(x)'"), "test.xml:1: Pick: "},
        {failureIn("onTold='Close(1)'"), "test.xml:1: Close takes no constant"},
        {failureIn("badge='nobody'"), "test.xml:1: no element is called nobody"},
        {failureIn("", "<Element name='title'/>"), "test.xml:2: a second element for TestWindow's title"},
        {failureIn("left='1' right='1' width='3'"), "test.xml:1: both edges and the width are given"},
        {failureIn("", "text"), "test.xml:1: text between the tags"},
        {failureOf("<TestWindow/>"), "test.xml:1: TestWindow needs an element called title"},
        {failureOf("<Element>\n<b"), "test.xml:2: "},
    };
    // Only the beginning is compared. An expected text that ends with a colon leaves the rest of
    // the message open.
    for (const auto& [got, wanted] : mistakes) EXPECT_EQ(got.substr(0, wanted.size()), wanted) << got;
}
}  // namespace
