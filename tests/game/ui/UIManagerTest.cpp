/*
 * Tests the window manager with three windows of its own, which write each opening and closing
 * into one shared string. The fixture registers a template for each and replaces the game's window
 * list, so a type without a row here cannot be opened. Tests open and close windows through the
 * manager or the back key, let the closing movement run with advance(), and compare the state or
 * the string. The number handed to a window decides whether it stays, closes itself or fails.
 */
#include "ui/UIManager.h"

#include "../WindowTest.h"

namespace {
// Shared by the windows below and outliving each test, so the fixture clears it first. take()
// reads and empties it.
std::string told;

class TestWindow : public BaseWindow {
public:
    explicit TestWindow(windowType type = windowType::mail) : BaseWindow(type) {}
    void OpenWindow(const Shared<IBaseWindowParameter>& parameter) override {
        // The base comes first, so the window already counts as open when a 0 closes it or a 13
        // makes it fail from inside its own opening.
        BaseWindow::OpenWindow(parameter);
        told += nameOf(type) + "+" + (parameter ? std::to_string(parameter->ParameterInt[0]) : "") + " ";
        if (parameter && parameter->ParameterInt[0] == 13) fail("asked for");
        if (parameter && parameter->ParameterInt[0] == 0) CloseWindowGUI();
    }
    void CloseWindow() override {
        told += nameOf(type) + "- ";
        BaseWindow::CloseWindow();
    }
};
// Each window needs a class of its own, because the template finds it by its name: MailWindow is
// built from the tag TestMailWindow.
class TestMailWindow : public TestWindow {};
class TestRaidWindow : public TestWindow {
public:
    TestRaidWindow() : TestWindow(windowType::Raid) {}
};
class TestFailWindow : public TestWindow {
public:
    TestFailWindow() : TestWindow(windowType::FailWindow) {}
};
COMPONENT(TestMailWindow);
COMPONENT(TestRaidWindow);
COMPONENT(TestFailWindow);

class UIManagerTest : public WindowTest {
protected:
    UIManagerTest() {
        told.clear();
        const auto window = [](const std::string& name) {
            setTemplateText("Prefab/Window/" + name,
                            "<Test" + name +
                                " side=\"Left\"><Element name=\"innerPanel\" stretch=\"0\"/></Test" + name +
                                ">");
        };
        for (const char* name : {"MailWindow", "RaidWindow", "FailWindow"}) window(name);
        windows().WindowList = New;
        // Mail and Raid share depth 1 and therefore push each other out; FailWindow at depth 3 can
        // stand beside either.
        add(windowType::mail, "MailWindow", 1);
        add(windowType::Raid, "RaidWindow", 1);
        add(windowType::FailWindow, "FailWindow", 3);
    }
    void add(windowType type, const std::string& name, int depth) {
        windows().WindowList.add(type, make<WindowListData>(WindowListData{nameOf(type), name, depth}));
    }
    static Shared<IBaseWindowParameter> number(int n) {
        Shared<IBaseWindowParameter> parameter = New;
        parameter->ParameterInt = {n};
        return parameter;
    }
    std::string take() { return std::exchange(told, {}); }
};

TEST_F(UIManagerTest, OneWindowIsOpenAtEachDepth) {
    windows().OpenWindow(windowType::mail, number(5));
    // The second request is dropped together with its parameter: the string has no mail+6.
    windows().OpenWindow(windowType::mail, number(6));  // open already
    EXPECT_EQ(take(), "mail+5 ");
    windows().OpenWindow(windowType::Raid);
    windows().OpenWindow(windowType::FailWindow);
    EXPECT_EQ(take(), "mail- Raid+ FailWindow+ ");
    EXPECT_FALSE(windows().IsWindowOpened(windowType::mail));
    // The parents are counted from 0, so depth 3 is child 2.
    EXPECT_EQ(windows().BaseWindow->child(2).childCount(), 1);
    advance(0.2);
    EXPECT_TRUE(windows().CheckWindowSpawned(windowType::mail));  // kept, but hidden
    EXPECT_FALSE(windows().GetWindowObject(windowType::mail)->isActive());
    windows().CloseAllWindow();
    EXPECT_FALSE(windows().BlockPanel->isActive());
    advance(0.2);
    EXPECT_FALSE(windows().CheckWindowSpawned(windowType::Raid));
    EXPECT_EQ(windows().BaseWindow->child(2).childCount(), 0);
}

TEST_F(UIManagerTest, AWindowThatComesBackWhileItLeavesStays) {
    windows().OpenWindow(windowType::Raid);
    windows().CloseWindow(windowType::Raid);
    // Opened again before the closing movement has finished. The end of that movement must not
    // hide the window, and the panel has to be back at x 0.
    windows().OpenWindow(windowType::Raid);
    advance(0.3);
    EXPECT_TRUE(windows().IsWindowOpened(windowType::Raid));
    EXPECT_TRUE(windows().GetWindowObject(windowType::Raid)->isShown());
    EXPECT_EQ(windows().GetWindowObject(windowType::Raid)->child(0).get<Element>()->anchoredPosition().x, 0);
}

TEST_F(UIManagerTest, TheBackKeyClosesTheTopmostThatMayClose) {
    windows().OpenWindow(windowType::mail);
    key(Key::Escape);
    EXPECT_FALSE(windows().CheckAnyWindowOpened());
    windows().OpenWindow(windowType::mail);
    windows().OpenWindow(windowType::FailWindow);
    // The back key may not close FailWindow, so it stays; once it has been closed by a call, the
    // key reaches the mail.
    key(Key::Escape);
    EXPECT_TRUE(windows().IsWindowOpened(windowType::FailWindow));
    windows().CloseWindow(windowType::FailWindow);
    key(Key::Escape);
    EXPECT_FALSE(windows().IsWindowOpened(windowType::mail));
}

TEST_F(UIManagerTest, AWindowWithNothingToShowMayCloseAtOnce) {
    windows().OpenWindow(windowType::Raid, number(0));
    EXPECT_FALSE(windows().CheckAnyWindowOpened());
    EXPECT_FALSE(windows().BlockPanel->isActive());
    // Gives the window that closed itself time to leave, so the next opening starts afresh.
    advance(0.2);
    windows().OpenWindow(windowType::Raid, number(1));
    EXPECT_TRUE(windows().IsWindowOpened(windowType::Raid));
    EXPECT_EQ(take(), "Raid+0 Raid- Raid+1 ");
}

TEST_F(UIManagerTest, AWindowThatFailsToOpenLeavesTheGameRunning) {
    // The 13 makes the window fail after its base has opened. The manager has to catch that and
    // must not go on counting the window as open.
    windows().OpenWindow(windowType::mail, number(13));
    EXPECT_FALSE(windows().IsWindowOpened(windowType::mail));
    windows().OpenWindow(windowType::shop);  // no such row
    windows().OpenWindowFromGUI("nonsense");
    EXPECT_FALSE(windows().CheckAnyWindowOpened());
}
}  // namespace
