// Elements that a player touches, built from templates.
#include "GameTest.h"
#include "platform/Button.h"
#include "platform/DropDown.h"
#include "platform/InputField.h"
#include "platform/Label.h"
#include "platform/Layout.h"
#include "platform/Pool.h"
#include "platform/RecycledList.h"
#include "platform/Slider.h"
#include "platform/Stick.h"
#include "platform/Template.h"
#include "platform/Toggle.h"

namespace {
// Builds a canvas from a piece of XML, finds its elements by name and notes what happens in one
// string. The screen points used here have 540, 960 in the middle with y going up, while x and y
// in the templates are counted from the centre of the parent.
class UiTest : public GameTest {
protected:
    /// The elements below a canvas.
    SceneObject& show(const std::string& inside) {
        static List<Shared<Template>> kept = New;  // copies refer to what the template holds
        return Template::read("test.xml", "<Canvas>" + inside + "</Canvas>")->copy();
    }
    // Takes the first object with that name, parents before their children and siblings in order.
    // Hidden objects are found too. A name that occurs several times, such as "label" in the
    // drop-down, therefore means the one that stands first.
    template <class T>
    static T& named(const SceneObject& around, std::string_view name) {
        for (SceneObject* each : objectsIn(around)) {
            if (each->name == name) return *Ref<T>(each->get<T>());
        }
        fail("no " + std::string(name));
    }
    static std::vector<SceneObject*> objectsIn(const SceneObject& around) {
        std::vector<SceneObject*> all;
        for (const auto& child : around.children()) {
            all.push_back(child.get());
            for (SceneObject* each : objectsIn(*child)) all.push_back(each);
        }
        return all;
    }
    // Makes a listener that appends its word, so one comparison of the collected text shows which
    // events came, how often and in which order.
    std::function<void()> count(const std::string& word) {
        return [this, word] { told += word + " "; };
    }
    std::string told;
};

TEST_F(UiTest, ATouchGoesToTheTopmostOnly) {
    const SceneObject& all = show(R"(
        <Button name="below" width="400" height="400"/>
        <Element name="panel" x="100" width="200" height="400" takesTouches="true"/>
        <Object name="frame" width="400" height="100" cutsOff="true">
            <Button name="above" x="-150" width="100" height="300"><Image/></Button>
        </Object>)");
    for (const char* name : {"below", "above"}) named<Button>(all, name).onClick.add(count(name));
    // The first point lies on "above". The second is still within its height of 300 but outside
    // the frame's height of 100, so "below" gets it. The third hits the panel, which takes the
    // touch and tells nobody.
    touch({540 - 150, 960});
    touch({540 - 150, 960 + 100});  // outside the frame
    touch({540 + 50, 960});
    EXPECT_EQ(told, "above below ");
    // The pointer is still at the third point, over the panel and the button "below" it.
    EXPECT_EQ(elementsUnderPointer().size(), 2u);
    // A button that is not interactable still keeps the touch from what lies under it, while an
    // inactive one lets it through. Together the two touches add a single "below".
    named<Button>(all, "above").interactable = false;
    touch({540 - 150, 960});
    named<Button>(all, "above").object().setActive(false);
    touch({540 - 150, 960});
    EXPECT_EQ(told, "above below below ");
}

TEST_F(UiTest, AClickEndsWhereItBegan) {
    const SceneObject& all = show(R"(<Button name="a" x="-200"/><Button name="b" x="200"/>)");
    Button &a = named<Button>(all, "a"), &b = named<Button>(all, "b");
    a.onClick.add(count("a"));
    // The listener destroys its own button and then fails. The word is written before that, and
    // the failure has to be collected at the end of the test.
    b.onClick.add([&] {
        told += "b ";
        SceneObject::destroy(&b.object());
        fail("asked for");
    });
    // Pressing one button and releasing over another clicks neither. Nor does a press count when
    // its button is inactive by the time of the release.
    press(pointOf(a));
    drag(pointOf(b));
    release(pointOf(b));
    press(pointOf(a));
    a.object().setActive(false);
    release(pointOf(a));
    EXPECT_EQ(told, "");
    // The point is kept because the first touch destroys the button, and the second touch must
    // find nothing there.
    const Vec2 point = pointOf(b);
    touch(point);
    touch(point);
    EXPECT_EQ(told, "b ");
    EXPECT_EQ(takeFailures().size(), 1u);
}

TEST_F(UiTest, SlidersHoldTheirRange) {
    const SceneObject& all = show(R"(
        <Slider name="bar" width="400" height="40">
            <Element name="fill" stretch="0"/><Element name="handle" left="0" width="40"/>
        </Slider>
        <Slider name="steps" whole="true" max="9" value="2.6"/>)");
    Slider& slider = named<Slider>(all, "bar");
    slider.onChange.add([&] { told += toText(slider.value()) + " "; });
    slider.setRange(0, 10);
    // The 20 is held to 10 and told. The 12 also ends at 10, so nothing changes and nothing is
    // told. The smaller range then pushes the value to 5.
    slider.setValue(20);
    slider.setValue(12);
    slider.setRange(0, 5);
    EXPECT_EQ(named<Element>(all, "fill").size(), Vec2({400, 40}));
    // A touch in the middle of the range from 0 to 5 gives 2.5 and fills half of the 400.
    touch(pointOf(slider));
    EXPECT_EQ(named<Element>(all, "fill").size(), Vec2({200, 40}));
    // A range whose end lies before its start leaves its start as the value, 7, and hides the
    // fill.
    slider.setRange(7, 3);
    EXPECT_EQ(told, "10 5 2.5 7 ");
    EXPECT_FALSE(named<Element>(all, "fill").isShown());
    Slider& steps = named<Slider>(all, "steps");
    steps.setValue(3.6f);
    EXPECT_EQ(steps.value(), 4);
}

TEST_F(UiTest, TogglesAndDropDownsTellRealChanges) {
    const SceneObject& all = show(R"(
        <Toggle name="sound" value="true" x="-300"><Element name="mark"/></Toggle>
        <DropDown name="server" choices='["One","Two","Three"]' value="1">
            <Label name="label"/>
            <Column name="list" top="100" height="300" fit="true">
                <DropDownChoice name="choice" row="true"><Label name="label"/></DropDownChoice>
            </Column>
        </DropDown>)");
    Toggle& toggle = named<Toggle>(all, "sound");
    DropDown& drop = named<DropDown>(all, "server");
    toggle.onChange.add(count("toggle"));
    drop.onChange.add(count("drop"));
    touch(toggle);
    // The touch has already switched it off, so setting the same value again must not be told.
    toggle.setValue(false);
    EXPECT_FALSE(named<Element>(all, "mark").isShown());
    EXPECT_EQ(named<Label>(all, "label").text, "Two");
    touch(drop);
    SceneObject& list = named<Column>(all, "list").object();
    // The list holds one entry for each of the three choices; the pattern they are made from is
    // not counted.
    EXPECT_EQ(list.childCount(), 3);
    touch(*list.child(2).get<DropDownChoice>());
    EXPECT_FALSE(list.isShown());
    EXPECT_EQ(named<Label>(all, "label").text, "Three");
    // With a single choice left, neither the old value 2 nor the 5 is possible. The two calls
    // together tell one change.
    drop.setChoices({"Only"});
    drop.setValue(5);
    EXPECT_EQ(told, "toggle drop drop ");
}

TEST_F(UiTest, LayoutsFollowTheirChildren) {
    const SceneObject& all = show(R"(
        <Column name="column" width="300" height="50" fit="true" spacing="0 10" paddingTop="5" align="0">
            <Element name="a" width="100" height="40"/>
            <Element name="hidden" height="500" active="false"/>
            <Grid name="grid" width="210" fit="true" cellSize="60 30" spacing="10 10">
                <Element name="cell" repeat="4"/>
            </Grid>
        </Column>)");
    Column& column = named<Column>(all, "column");
    const Element &a = named<Element>(all, "a"), &grid = named<Element>(all, "grid");
    // Three cells of 60 with two gaps of 10 fit into 210, so four cells need two rows: 30 + 10 +
    // 30 = 70.
    EXPECT_EQ(grid.size(), Vec2({210, 70}));
    // The column replaces its given size by that of its contents: the grid is the widest with 210,
    // and the height is 5 + 40 + 10 + 70 = 125. The hidden element adds neither height nor a gap.
    EXPECT_EQ(column.object().get<Element>()->size(), Vec2({210, 125}));
    // Aligned to the left edge at -105, half the width of 100 gives -55. From the top at 62.5, the
    // padding of 5 and half the height of 40 give 37.5.
    EXPECT_EQ(a.object().position(), Vec3({-55, 37.5f, 0}));
    SceneObject::destroy(&grid.object().child(3));
    frame();
    // One row of cells is left, so the height is 5 + 40 + 10 + 30 = 85.
    EXPECT_EQ(column.object().get<Element>()->size(), Vec2({210, 85}));
    // A disabled column keeps its size when a child is hidden. Enabling it again catches up at
    // once: 5 + 30 = 35.
    column.setEnabled(false);
    a.object().setActive(false);
    EXPECT_EQ(column.object().get<Element>()->size(), Vec2({210, 85}));
    column.setEnabled(true);
    EXPECT_EQ(column.object().get<Element>()->size(), Vec2({210, 35}));
}

TEST_F(UiTest, FieldsTakeWhatIsTyped) {
    const SceneObject& all = show(R"(
        <InputField name="name" limit="5" y="400" width="300">
            <Label name="label" stretch="0"/><Label name="placeholder" text="your name"/>
            <Element name="caret" width="4"/>
        </InputField>)");
    InputField& field = named<InputField>(all, "name");
    field.onEditStart.add(count("start"));
    field.onTextChanged.add([&] { told += field.text() + " "; });
    field.onEditEnd.add(count("end"));
    const auto type = [&](const std::string& text) {
        Input::feed({.kind = InputEvent::Text, .text = text});
        frame();
    };
    field.setText("ab");
    // Typing before the field is touched must leave it alone, and so adds nothing to the expected
    // text.
    type("nobody listens");
    touch(field);
    EXPECT_TRUE(Input::isTyping());
    // The caret goes between a and b. The syllable typed there is removed as one letter by the
    // first Backspace, and the second removes the a.
    key(Key::Left);
    type("가");
    key(Key::Backspace);
    key(Key::Backspace);
    // The b already uses one of the five letters, so 1234 is taken and the rest is dropped.
    type("1234567");
    touch({540, 100});
    EXPECT_FALSE(Input::isTyping());
    EXPECT_EQ(told, "ab start a가b ab b 1234b end ");
    EXPECT_FALSE(named<Label>(all, "placeholder").isShown());
    // A limit of 0 means none. The long text moves its label to the left while it is edited, and
    // the label returns to 0 when editing ends.
    field.limit = 0;
    touch(field);
    type("a text that is much longer than its field");
    EXPECT_LT(named<Label>(all, "label").object().position().x, -100);
    touch({540, 100});
    EXPECT_EQ(named<Label>(all, "label").object().position().x, 0);
    field.setText("1234b");
    field.multiLine = true;
    touch(field);
    key(Key::Backspace);
    // Return writes a line break here because the field has been set to several lines.
    key(Key::Return);
    EXPECT_EQ(field.text(), "1234\n");
    field.object().setActive(false);
    EXPECT_FALSE(field.isEditing());
}

TEST_F(UiTest, ALetterIsPutTogetherBeforeItIsWritten) {
    const SceneObject& all = show(
        R"(<InputField name="name" width="300" text="ab"><Label name="label" stretch="0"/></InputField>)");
    const InputField& field = named<InputField>(all, "name");
    touch(field);
    // A letter still being composed shows in the label but is not part of the field's text.
    // Backspace during that time must not delete the b.
    Input::feed({.kind = InputEvent::Composition, .text = "ㄱ"});
    key(Key::Backspace);  // for the device's keyboard
    EXPECT_EQ(named<Label>(all, "label").text, "abㄱ");
    EXPECT_EQ(field.text(), "ab");
    // The finished letter arrives as ordinary text, and the tab behind it is left out.
    Input::feed({.kind = InputEvent::Text, .text = "가\t"});
    frame();
    EXPECT_EQ(field.text(), "ab가");
}

TEST_F(UiTest, AThrownListComesToRest) {
    const SceneObject& all = show(R"(
        <ScrollArea name="area" width="400" height="400">
            <Element name="content" top="0" width="400" height="9000"/>
        </ScrollArea>)");
    Element& content = named<Element>(all, "content");
    const float start = content.anchoredPosition().y;
    const auto scrolled = [&] { return content.anchoredPosition().y - start; };
    const auto pull = [&] {
        press({540, 1000});
        drag({540, 1100});
        release({540, 1100});
    };
    pull();
    advance(3);
    const float rest = scrolled();
    // The finger moves it by 100 only; the rest comes from the throw. The content is 9000 high in
    // an area of 400, so it stops by slowing down and not at its end.
    EXPECT_GT(rest, 200);
    EXPECT_LT(rest, 2000);
    advance(1);
    EXPECT_EQ(scrolled(), rest);
    pull();
    // The throw is still running at this moment, and without the stop the next second would carry
    // the content away from its start.
    content.setAnchoredPosition({0, start});  // code that places it stops it
    advance(1);
    EXPECT_EQ(scrolled(), 0);
}

TEST_F(UiTest, ListsScrollUnderTheirButtonsAndStopAtTheirEnds) {
    const SceneObject& all = show(R"(
        <ScrollArea name="area" width="400" height="400">
            <Column name="content" top="0" width="400" fit="true">
                <Button name="row" repeat="10" width="400" height="100"/>
            </Column>
        </ScrollArea>)");
    Element& content = named<Element>(all, "content");
    named<Button>(all, "row").onClick.add(count("click"));
    const float start = content.anchoredPosition().y;
    // The press begins on the first row. Once it turns into a drag, the content follows the finger
    // by the same 100 and the row must not count a click.
    press({540, 1100});
    drag({540, 1200});
    EXPECT_FLOAT_EQ(content.anchoredPosition().y - start, 100);
    release({540, 1200});
    advance(1);
    EXPECT_GT(content.anchoredPosition().y - start, 300);
    press({540, 1100});
    drag({540, 5000});
    release({540, 5000});
    // Ten rows of 100 in an area of 400 leave 600 to scroll, however far the finger goes.
    EXPECT_FLOAT_EQ(content.anchoredPosition().y - start, 600);
    // A position beyond the start is corrected within the next frame.
    content.setAnchoredPosition({0, start - 70});
    frame();
    EXPECT_FLOAT_EQ(content.anchoredPosition().y, start);
    EXPECT_EQ(told, "");
    touch({540, 1100});
    EXPECT_EQ(told, "click ");
}

TEST_F(UiTest, LongListsHaveCellsForWhatIsSeen) {
    const SceneObject& all = show(R"(
        <RecycledList name="list" width="400" height="350">
            <Element name="content" top="0" width="400">
                <Label name="cell" row="true" top="0" width="400" height="100"/>
            </Element>
        </RecycledList>)");
    RecycledList& list = named<RecycledList>(all, "list");
    int items = 1000, shown = 0;
    list.setProvider([&] { return items; },
                     [&](SceneObject& cell, int item) {
                         cell.get<Label>()->text = toText(item);
                         ++shown;
                     });
    const auto texts = [&] {
        std::string all;
        for (const auto& cell : list.cells()) all += cell->get<Label>()->text + " ";
        return all;
    };
    // A height of 350 shows three and a half cells of 100, so four are made for the 1000 items.
    EXPECT_EQ(texts(), "0 1 2 3 ");
    list.showFrom(7);
    EXPECT_EQ(texts(), "7 8 9 10 ");
    EXPECT_EQ(list.countAbove(), 7);
    list.showFrom(-1);
    EXPECT_EQ(list.countAbove(), 0);
    shown = 0;
    press({540, 960});
    drag({540, 960 + 120});
    advance(0.3);  // a finger that rests leaves the list at rest
    release({540, 960 + 120});
    EXPECT_EQ(texts(), "1 2 3 4 ");
    // Moving by 120 takes item 0 out of sight and brings in item 4. Its cell is used again, so the
    // provider fills one cell and leaves the other three as they are.
    EXPECT_EQ(shown, 1);
    // Too large an item stops at the end of the list, where the last cell's lower edge meets that
    // of the view, 175 below the centre.
    list.showFrom(5000);
    EXPECT_EQ(texts(), "996 997 998 999 ");
    EXPECT_EQ(named<Element>(all, "content").object().childCount(), 4);
    const Rect last = list.cells()[3]->get<Element>()->rect();
    EXPECT_NEAR(list.cells()[3]->worldPosition().y + last.y, -175, 0.01);
    // The list stands at its end when it shrinks, so refresh has to go back to the start as well
    // as drop the cells that have no item.
    items = 2;
    list.refresh();
    EXPECT_EQ(texts(), "0 1 ");
    items = 0;
    list.refresh();
    EXPECT_TRUE(list.cells().isEmpty());
}

TEST_F(UiTest, AStickSteersWhileItIsHeld) {
    const SceneObject& all = show(R"(
        <Stick name="stick" stretch="0">
            <Element name="base" y="-500" width="200" height="200"><Element name="knob"/></Element>
        </Stick>)");
    Stick& stick = named<Stick>(all, "stick");
    press({300, 300});
    // The stick measures from where the finger came down, not from where its base stood, so a
    // press alone steers nowhere.
    EXPECT_EQ(stick.horizontal(), 0);
    drag({350, 300});
    // The base is 200 wide, so 50 is half of the way to its edge. Pulling 300 down goes beyond the
    // edge and is held at -1.
    EXPECT_FLOAT_EQ(stick.horizontal(), 0.5f);
    drag({300, 0});
    EXPECT_FLOAT_EQ(stick.vertical(), -1);
    // The finger is still down after this call, but its further movement must no longer steer. In
    // the end the base is back at its old place.
    stick.release();
    drag({400, 300});
    EXPECT_EQ(stick.horizontal(), 0);
    release({400, 300});
    EXPECT_EQ(named<Element>(all, "base").object().position().y, -500);
}

TEST_F(UiTest, TheMouseLetsGoOfWhatTheFirstFingerHolds) {
    const SceneObject& all = show(R"(
        <Stick name="stick" stretch="0">
            <Element name="base" width="200" height="200"><Element name="knob"/></Element>
        </Stick>
        <Button top="0" width="200" height="200"/>)");
    Stick& stick = named<Stick>(all, "stick");
    press({540, 960});
    drag({640, 960});
    EXPECT_EQ(stick.horizontal(), 1);
    // This presses again although the first press was not released. The stick must not stay at its
    // full 1 afterwards.
    touch({540, 1900});  // the button
    release({640, 960});
    EXPECT_EQ(stick.horizontal(), 0);
}

TEST_F(UiTest, PoolsHandOutWhatCameBack) {
    // The pool keeps one object at most. Asked for two, it still hands out both, and shows them
    // although the template is inactive.
    Pool pool(Template::read("test.xml", R"(<Object active="false"/>)"), 1);
    EXPECT_FALSE(Pool().take());
    const Ref<SceneObject> a = pool.take(), b = pool.take();
    EXPECT_TRUE(a->isShown());
    pool.giveBack(a);
    // Giving the same object back twice counts once; otherwise the two takes further down would
    // return the same object.
    pool.giveBack(a);
    pool.giveBack(b);  // one too many
    frame();
    EXPECT_FALSE(b);
    // An object that lies in the pool survives the end of a scene. One that is handed out at that
    // time goes with the scene, and the pool then makes a new one.
    Runtime::get().endScene();
    EXPECT_EQ(pool.take(), a);
    EXPECT_NE(pool.take(), a);
    Runtime::get().endScene();
    EXPECT_FALSE(a);
    EXPECT_TRUE(pool.take());
}
}  // namespace
