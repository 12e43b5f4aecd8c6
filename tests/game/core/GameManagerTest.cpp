/*
 * Runs the real GameManager in a small scene and checks its fixed steps, idle time, pause
 * handling, timers, sound and boosters. The fixture prepares the player's data and the instances
 * the manager relies on, start copies the scene from a template, and advance lets game time pass.
 * Much of what is checked lives in static fields, so the tests set the values they depend on
 * before calling start. Battle time is read from the main timer, which grows by 40 ms with every
 * second step of 20 ms.
 */
#include "core/GameManager.h"

#include "../TablesTest.h"
#include "boot/BackendConnect.h"
#include "core/ConstantDataContainer.h"
#include "core/DateTimeCalculater.h"
#include "core/Timer.h"
#include "net/Server_Https.h"
#include "platform/Input.h"
#include "platform/Sound.h"
#include "platform/Template.h"
#include "player/BaseItemDataContainer.h"
#include "player/BoosterData.h"
#include "player/BoosterDataContainer.h"
#include "player/CharData.h"
#include "player/LoginRecords.h"
#include "player/RewardReasonType.h"
#include "player/UserBaseItemInventory.h"
#include "stage/CampaignDungeonManager.h"
#include "ui/OptionFunctionType.h"

namespace {
/// The game scene, with no more in it than its controller needs.
class GameManagerTest : public TablesTest {
protected:
    GameManagerTest() {
        GameRoot& root = *GameRoot::instance;
        root.userCharacterDataDic = New;
        root.userCharacterDataDic.add(CharData::LastCampaign, "3|12");
        root.userBaseItemDataDic = New;
        const int adsRemove = root.ConstantDataDic.at("AdsRemoveItemIndex")->IntValue();
        // The player has an entry for the ad removal item but does not own one yet, so
        // advertisements start out enabled.
        root.userBaseItemDataDic.add(adsRemove, New);

        SceneObject& others = SceneObject::create("others");
        stage = &others.add<CampaignDungeonManager>();
        CampaignDungeonManager::Instance = stage;
        Server_Https::instance = &others.add<Server_Https>();
    }
    GameManager& start() {
        // The template is parsed once and copied for each start, so several managers can be made
        // in one test.
        static const Shared<Template> scene = Template::read("GameManagerTest.xml", R"xml(
            <GameManager with="EffectSystem WarningLineController">
                <Source name="BGM"/>
                <Source name="VoiceAudioSource"/>
                <SceneViewer name="SceneViewerPrefab" row="true"/>
                <SleepModeController name="SleepModeWindow"/>
                <Object name="SleepModeCamera"/>
            </GameManager>)xml");
        return *scene->copy().get<GameManager>();
    }
    void setConstant(const char* key, const char* value) {
        GameRoot::instance->ConstantDataDic.at(key)->Value = value;
    }
    int64_t now() { return GameManager::MainTimer->GetCurrentTimeMs(); }

    Ref<CampaignDungeonManager> stage;
};
}  // namespace

TEST_F(GameManagerTest, FightsOnEverySecondStepAndCountsMinutes) {
    start();
    // GameStart is set by a call delayed by 0.1 seconds, so 0.08 is still too early.
    advance(0.08);
    EXPECT_FALSE(GameManager::GameStart);
    advance(0.02);  // the call comes after the steps of its frame
    EXPECT_TRUE(GameManager::GameStart);
    advance(0.02);
    EXPECT_EQ(now(), 0) << "the first step only moves";
    advance(0.02);
    EXPECT_EQ(now(), 40);
    EXPECT_EQ(GameManager::MainTimer->GetCurrentTimeMsCampaign(), 0);

    stage->CurrentBattleType = BattleType::Campaign;
    // 59.92 seconds hold 1498 fighting steps of 40 ms, which with the first 40 make 59'960. The
    // campaign clock missed that first step, because the battle type was set after it, and so it
    // stays 40 behind.
    advance(59.92);
    EXPECT_EQ(now(), 59'960);
    EXPECT_EQ(GameRoot::instance->AchieveUserPlayTime, 0);
    advance(0.04);
    EXPECT_EQ(now(), 60'000);
    EXPECT_EQ(GameManager::MainTimer->GetCurrentTimeMsCampaign(), 59'960);
    EXPECT_EQ(GameRoot::instance->AchieveUserPlayTime, 1);
}

TEST_F(GameManagerTest, AFailedStepIsTriedAgainAndGoesOnOnlyUnderGuard) {
    for (const bool isGuarded : {true, false}) {
        // Only the text "true" switches the guard on, so "1" stands for the unguarded run.
        setConstant("UseBattleTryCatch", isGuarded ? "true" : "1");
        start();
        // This ends just after the step that only moves, so the next one fights and fails on the
        // null Instance.
        advance(0.12);
        CampaignDungeonManager::Instance = nullptr;
        Input::feed({.kind = InputEvent::KeyDown, .key = Key::Space});
        advance(0.02);
        Input::feed({.kind = InputEvent::KeyUp, .key = Key::Space});
        advance(0.02);
        // Both steps fail, because a failed fight is not followed by a step that only moves. Each
        // has already advanced the clock by 40, hence 80.
        EXPECT_EQ(takeFailures().size(), 2u);
        EXPECT_EQ(now(), 80) << "a failed step leaves the clock where it came to";
        // Under guard the rest of the first step still runs and the key resets the idle time, so
        // just the second step's 40 remain. Without it the failure leaves the step before the key
        // is read, and both count.
        EXPECT_EQ(GameManager::MainTimer->IdleTime, isGuarded ? 40 : 80) << "the key was seen, or not";
        CampaignDungeonManager::Instance = stage;
        advance(0.02);
        EXPECT_EQ(now(), 120) << "the next step fights again";
        SceneObject::destroy(&GameManager::Instance->object());
        // Lets the destruction take effect before the next round starts a new manager.
        advance(0.02);
    }
}

TEST_F(GameManagerTest, AKeyEndsTheIdleTimeEvenWhenTheBattleStands) {
    start();
    advance(1);
    GameManager::GameStart = false;
    EXPECT_GT(GameManager::MainTimer->IdleTime, 0);
    Input::feed({.kind = InputEvent::KeyDown, .key = Key::Space});
    advance(0.02);
    // The key is read even with no battle running. The time check below makes sure that the idle
    // time was reset by itself and not together with the clock.
    EXPECT_EQ(GameManager::MainTimer->IdleTime, 0);
    EXPECT_GT(now(), 0);
}

TEST_F(GameManagerTest, TakesTheLastStageOnlyFromAServerThatKeepsIt) {
    // The text holds chapter and dungeon around a bar. Without a server that saves, both fall back
    // to 1, and "None" leaves the values that were set before the start.
    struct Case {
        const char* last;
        bool isKept;
        int chapter, dungeon;
    };
    for (const auto& [last, isKept, chapter, dungeon] :
         std::initializer_list<Case>{{"3|12", true, 3, 12}, {"3|12", false, 1, 1}, {"None", true, 7, 8}}) {
        GameManager::CurrentChapter = 7;
        GameManager::CurrentDungeon = 8;
        GameRoot::instance->userCharacterDataDic.set(CharData::LastCampaign, last);
        BackendConnect::instance->CanSaveServer = isKept;
        start();
        EXPECT_EQ(GameManager::CurrentChapter, chapter) << last;
        EXPECT_EQ(GameManager::CurrentDungeon, dungeon) << last;
    }
}

TEST_F(GameManagerTest, OnlyAPausedAppThatIsLoggedInReturns) {
    GameManager& game = start();
    // Without CanSaveServer a pause is not recorded, and a return without a recorded pause does
    // not ask for a new comparison of the clocks.
    game.AppPause();
    EXPECT_FALSE(GameManager::OnBackGround);
    BackendConnect::instance->CanSaveServer = true;
    game.AppReturn();
    EXPECT_FALSE(DateTimeCalculater::OnUpdateTimeDiffrence);
    Runtime::get().appPaused(true);
    Runtime::get().appFocus(false);
    EXPECT_TRUE(GameManager::OnBackGround);
    Runtime::get().appPaused(false);
    EXPECT_FALSE(GameManager::OnBackGround);
    EXPECT_TRUE(DateTimeCalculater::OnUpdateTimeDiffrence) << "the clocks are compared again";
}

TEST_F(GameManagerTest, ANewResetCheckReplacesTheOneThatWaits) {
    GameManager& game = start();
    Server_Https::instance = nullptr;  // the live game logs nothing
    int cancelled = 0;
    // Counts the log line saying that a waiting reset was cancelled. The first setup finds nothing
    // to cancel, so three setups give two lines.
    setLogReader([&](LogLevel, std::string_view text) { cancelled += text == "리셋 취소됨"; });
    game.SetUpResetDaily(1500);
    game.SetUpResetDaily(90'000);
    EXPECT_EQ(cancelled, 1);
    game.SetUpResetDaily(0);
    EXPECT_EQ(cancelled, 2);
}

TEST_F(GameManagerTest, VolumesFadeToSilence) {
    GameManager& game = start();
    // The level rises evenly from -20 by a quarter per point: 5 gives -20 + 1.25 = -18.75 and 50
    // gives -7.5. Below 5 it drops straight to -80 instead of the -19 that this line would give
    // for 4.
    const std::pair<int, float> cases[] = {{4, -80}, {5, -18.75f}, {50, -7.5f}, {100, 5}};
    for (const auto& [value, level] : cases) {
        game.ChangeVoiceSoundVolume(value);
        game.ChangeBGMSoundVolume(value);
        EXPECT_FLOAT_EQ(mixer.level(SoundGroup::Voice), level) << value;
        EXPECT_FLOAT_EQ(mixer.level(SoundGroup::BGM), level) << value;
    }
}

TEST_F(GameManagerTest, MusicGoesOnWhileItStaysTheSame) {
    GameManager& game = start();
    game.ChangeBGM("Chapter1");
    EXPECT_TRUE(game.BGM->isPlaying());
    const Shared<AudioClip> first = game.BGM->clip;
    // Asking for the music that already plays must not load or restart it, so the clip stays the
    // very same object.
    game.ChangeBGM("Chapter1");
    EXPECT_EQ(game.BGM->clip, first);
    // With the music option at 0 the new clip is still put in place, but it does not play.
    GameRoot::instance->userOptionSettingData.set(OptionFunctionType::ControlBGM, {0});
    game.ChangeBGM("Chapter2");
    EXPECT_NE(game.BGM->clip, first);
    EXPECT_FALSE(game.BGM->isPlaying());
}

TEST_F(GameManagerTest, ABoosterEndsWithItsTime) {
    BoosterDataContainer& boosters = *GameRoot::instance->BoosterManager;
    const auto gold = [&] { return boosters.GetBoosterValue(BoosterType::BonusCurrency, "Gold"); };
    const int64_t now = DateTimeCalculater::GetJavaScriptTimeSpanFromDateTime(Clock::local());
    const Shared<DBItemInstance> owned = New;
    owned->ItemId = "Booster_Gold_1";
    // The end of the booster is stored as text in whole seconds, here ten seconds from now.
    owned->Data = toText(now + 10);
    boosters.ApplyUserDBData({owned});
    start();
    // The device clock is already past the end, yet the bonus holds at 9.9 seconds of game time
    // and is gone at 10.1, so it ends by the wait that began with the start.
    Clock::set(Clock::local() + TimeSpan::seconds(10));
    advance(9.9);
    EXPECT_EQ(gold(), 500);
    advance(0.2);
    EXPECT_EQ(gold(), 0);
}

TEST_F(GameManagerTest, AdvertisementsEndAtOnceForWhoBuysTheirRemoval) {
    start();
    EXPECT_FALSE(GameManager::IsRemoveAds);
    const int removal = GameRoot::instance->ConstantDataDic.at("AdsRemoveItemIndex")->IntValue();
    // Gaining the item must lift the flag at once, without a new start.
    BaseItemDataContainer::AddAndSubItem(removal, 1, true, RewardReasonType::Shop);
    EXPECT_TRUE(GameManager::IsRemoveAds);
}

TEST_F(GameManagerTest, RankingsAreRefreshedOnceAMinute) {
    GameManager& game = start();
    // A granted refresh starts the wait of a minute, so asking is not free of effect. The refused
    // call at 59 seconds does not start it again, or the one at 60.1 would fail.
    EXPECT_TRUE(game.CanRefreshRankCoolTime());
    advance(59);
    EXPECT_FALSE(game.CanRefreshRankCoolTime());
    advance(1.1);
    EXPECT_TRUE(game.CanRefreshRankCoolTime());
}

TEST_F(GameManagerTest, QuitEndsTheProcessAtOnce) {
    // The call runs in a child process, so the exit is observed without ending the test run.
    EXPECT_EXIT(GameManager::Quit(), testing::ExitedWithCode(0), "");
}
