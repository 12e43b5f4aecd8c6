/*
 * Tests the windows that end a dungeon, and the one that lists the campaign's rewards, together
 * with the stage changes they cause. The fixture adds two story stages and a campaign stage, and
 * openIn() enters one of them with 50-4 noted as the stage to go back to. From there a test
 * presses a button, closes the window or lets its countdown run out, and dungeonAfter() tells
 * where the player is by then.
 */
#include "StageTest.h"
#include "platform/Button.h"
#include "platform/Label.h"
#include "player/RewardManager.h"
#include "stage/DropRewardBoxManager.h"
#include "stage/FailWindow.h"
#include "stage/PlayerDeadWindow.h"
#include "stage/StoryDungeonClearWindow.h"

namespace {
class StageWindowsTest : public StageTest {
protected:
    StageWindowsTest() {
        addStage(50, 2, "Story", "Timer");
        addStage(50, 3, "Story", "Timer");
        addStage(50, 4, "Campaign", "Timer");
        start();
        // Waits until the first loading is over, since requests made during a loading are ignored.
        advance(3);
    }
    /// Of a dungeon that was entered from 50-4.
    template <class Window>
    Window& openIn(int dungeon, windowType type) {
        CampaignDungeonManager& manager = start(dungeon);
        // Set by hand after start(), which goes to the dungeon directly; this is the stage that
        // leaving leads to.
        manager._BeforeChapterIndex = 50;
        manager._BeforeDungeonIndex = 4;
        return open<Window>(type);
    }
    int dungeonAfter(double seconds) {
        advance(seconds);
        return CampaignDungeonManager::Instance->_DungeonIndex;
    }
    static std::string textOf(const Component& window, const char* name) {
        for (Label* label : window.object().allInChildren<Label>()) {
            if (label->object().name == name) return label->text;
        }
        // A missing label gives a text that names it, so the failed check says which one was
        // sought.
        return "no " + std::string(name);
    }
};
}  // namespace

TEST_F(StageWindowsTest, ALostDungeonIsLeftOrTriedAgain) {
    openIn<FailWindow>(2, windowType::FailWindow).Retry();
    EXPECT_EQ(dungeonAfter(3), 2);
    openIn<FailWindow>(2, windowType::FailWindow);
    // After 9 seconds the countdown of 10 is still running. Four more cover its last second and
    // the change to 50-4.
    EXPECT_EQ(dungeonAfter(9), 2);
    EXPECT_EQ(dungeonAfter(4), 4);

    openIn<FailWindow>(2, windowType::FailWindow);
    windows().CloseAllWindow();
    EXPECT_EQ(dungeonAfter(3), 4) << "whoever closes it leaves";
}

TEST_F(StageWindowsTest, AClearedStoryLeadsOnOrBack) {
    auto& first = openIn<StoryDungeonClearWindow>(2, windowType::StoryDungeonClearWindow);
    first.SetUpAndGiveRewards(New);
    first.GoNextStoryDungeon();
    EXPECT_EQ(dungeonAfter(3), 3);

    auto& last = openIn<StoryDungeonClearWindow>(3, windowType::StoryDungeonClearWindow);
    last.SetUpAndGiveRewards(New);
    // The stage after 50-3 is of the type Campaign and so does not count as a next story. The
    // window stays, and its 6 seconds and the loading bring the player back within the 9 waited
    // here.
    last.GoNextStoryDungeon();
    EXPECT_EQ(dungeonAfter(3), 3) << "none follows";
    EXPECT_EQ(dungeonAfter(6), 4);
}

TEST_F(StageWindowsTest, CountdownsShowTheirTimeFromTheStart) {
    for (const auto& [type, name, seconds] :
         {std::tuple(windowType::FailWindow, "timer", "10"),
          std::tuple(windowType::PlayerDeadWindow, "TimerText", "10"),
          std::tuple(windowType::StoryDungeonClearWindow, "timer", "6")}) {
        // No time passes between opening and reading, so the text must already be set by the
        // opening itself.
        windows().OpenWindow(type);
        const Component& window = *windows().GetWindowObject(type)->get<BaseWindow>();
        EXPECT_NE(textOf(window, name).find(seconds), std::string::npos) << nameOf(type);
    }
}

TEST_F(StageWindowsTest, AfterADeathTheStageBeginsAnew) {
    Player::DeadPenaltyData = List<std::string>{"699"};
    const auto& window = open<PlayerDeadWindow>(windowType::PlayerDeadWindow);
    EXPECT_NE(textOf(window, "DescText").find("5"), std::string::npos);
    EXPECT_NE(textOf(window, "DescText").find("30"), std::string::npos);
    advance(9.7);
    EXPECT_FALSE(LoadingSystem::_StartLoading);
    advance(0.2);
    EXPECT_TRUE(LoadingSystem::_StartLoading);
}

TEST_F(StageWindowsTest, TheBoxShowsWhatTheCampaignPaid) {
    RewardManager::MonsterKillCount = 12;
    RewardManager::ItemRewardList->set("Boar_Tusk", 3);
    const auto timeAfter = [&](int64_t ms) {
        GameManager::MainTimer->_currentTimeMsCampaign = ms;
        const std::string text = textOf(open<DropRewardBoxManager>(windowType::DropItemBox), "TimerText");
        windows().CloseWindow(windowType::DropItemBox);
        return text;
    };
    // A started second counts as a whole one: 59,999 ms show as 60 seconds. Hours appear from 3600
    // seconds on, as in 3725 = 3600 + 2 * 60 + 5.
    EXPECT_EQ(timeAfter(59'999), "01 : 00");
    EXPECT_EQ(timeAfter(65'000), "01 : 05");
    EXPECT_EQ(timeAfter(3'600'000), "01 : 00 : 00");
    EXPECT_EQ(timeAfter(3'725'000), "01 : 02 : 05");
    EXPECT_EQ(RewardManager::ItemRewardList->count(), 1);

    // Opening and closing the box kept the rewards and the time; this call empties both. The time
    // now counts from 3,725,000 ms, which is why 3,726,000 shows a single second below.
    open<DropRewardBoxManager>(windowType::DropItemBox).DestroyListButton();
    EXPECT_TRUE(RewardManager::ItemRewardList->isEmpty());
    EXPECT_EQ(*RewardManager::MonsterKillCount, 0);
    EXPECT_EQ(timeAfter(3'726'000), "00 : 01");
}
