/*
 * Plays the ends of battles and looks at what the player is left with: the window that asks for
 * another try, the next stage, the moon grade or the rank at an event boss. The tests start a
 * campaign, call a method of its manager and read the result from the windows, the manager or the
 * global game state. That state outlives a single round, so it is set again where a check depends
 * on it.
 */
#include "StageTest.h"
#include "dungeons/WorldBossManager.h"
#include "player/CharData.h"
#include "stage/MoonTrialDataContainer.h"

namespace {
using BattleEndTest = StageTest;
}

TEST_F(BattleEndTest, WhoeverLosesOrLeavesADungeonMayTryAgain) {
    // Tells whether the FailWindow opened. The answer is taken before the windows are closed, as
    // it would be lost afterwards.
    const auto asksIn = [&](const char* mode, void (*end)(CampaignDungeonManager&)) {
        stage->BattleType = mode;
        CampaignDungeonManager& manager = start();
        end(manager);
        const bool isAsked = windows().IsWindowOpened(windowType::FailWindow);
        manager.CurrentBattleType = BattleType::None;  // closing it leads nowhere
        windows().CloseAllWindow();
        return isAsked;
    };
    // These lambdas capture nothing, which lets them be passed as plain function pointers.
    const auto lose = [](CampaignDungeonManager& manager) { manager.EndCampaign(BattleType::None, true); };
    const auto leave = [](CampaignDungeonManager& manager) { manager.MoveBeforeDungeon(); };
    for (const char* mode : {"Trial", "StarTower", "Cave", "GetFriend", "ChapterOrdeal", "Lab"}) {
        EXPECT_TRUE(asksIn(mode, lose)) << mode;
        EXPECT_TRUE(asksIn(mode, leave)) << mode;
    }
    for (const char* mode : {"Growth", "GoldDungeon", "JewelMine"}) EXPECT_TRUE(asksIn(mode, leave)) << mode;

    // WaveEnd is global and may still be set by the rounds above, so it is reset before the
    // campaign is left.
    GameManager::WaveEnd = false;
    EXPECT_FALSE(asksIn("Campaign", leave));
    EXPECT_FALSE(GameManager::WaveEnd) << "the campaign goes on";
}

TEST_F(BattleEndTest, ATrialLeadsOnToTheNextChapter) {
    struct Case {
        int chapter, dungeon;
        std::pair<int, int> next;
    };
    CampaignDungeonManager& manager = start();
    const Shared<MoonTrialData> trial = New;
    trial->ChapterIndex = 50;
    trial->DungeonIndex = 1;
    // SetTrialStage() finds the trial under the name of the player's present grade.
    GameRoot::instance->MoonTrialDataContainer.set(nameOf(*Player::moonGrade), trial);
    // From 3-9 the way leads on to 4-1, while 7-4 has itself as the next stage.
    for (const Case& each : {Case{3, 9, {4, 1}}, Case{7, 4, {7, 4}}}) {
        GameManager::CurrentChapter = each.chapter;
        GameManager::CurrentDungeon = each.dungeon;
        manager.SetTrialStage();
        EXPECT_EQ(std::pair(manager._BeforeChapterIndex, manager._BeforeDungeonIndex),
                  std::pair(each.chapter, each.dungeon));
        EXPECT_EQ(std::pair(manager._NextChapterIndex, manager._NextDungeonIndex), each.next);
    }
    EXPECT_TRUE(manager.IsInTrial);

    // A DungeonIndex of 0 stands for no trial, so the chapter set here must remain.
    trial->DungeonIndex = 0;
    GameManager::CurrentChapter = 3;
    manager.SetTrialStage();
    EXPECT_EQ(GameManager::CurrentChapter, 3) << "without a trial the player stays";
}

TEST_F(BattleEndTest, AWonTrialRaisesTheMoonGrade) {
    Template::read("hero.xml", "<Player with=\"BattleCreature\"/>")->copy();
    stage->BattleType = "Trial";
    Player::moonGrade = Player::MoonGrade::BlueMoon;
    // The first win raises the grade to DBMoon, the second leaves it there.
    for (int i = 0; i < 2; ++i) {
        start().EndCampaign(BattleType::None, false);
        EXPECT_EQ(Player::moonGrade, Player::MoonGrade::DBMoon) << "there is none above";
    }
    EXPECT_EQ(GameRoot::instance->GetCharDataValue(CharData::Grade), "6");
    EXPECT_EQ(windows().EndBattleMessage, EOpenSelectMessege::OpenAppReview);
}

TEST_F(BattleEndTest, TheServerRanksEventBosses) {
    CampaignDungeonManager& manager = start();
    const WorldBossManager& bosses = *WorldBossManager::Instance;
    const auto ranked = [&](const char* answer) {
        manager.OpenEventBossResultWindow(answer);
        return bosses.CurrentHighScoreEvent + " " + toText(bosses.CurrentEventRanking);
    };
    // Score and rank are split at the semicolon. A rank that is no number becomes -1 while the
    // score stays. Without a semicolon the score is 0 too, so the 900 of the call before does not
    // linger.
    EXPECT_EQ(ranked("900;12"), "900 12");
    EXPECT_EQ(ranked("900;first"), "900 -1");
    EXPECT_EQ(ranked("900"), "0 -1");
}
