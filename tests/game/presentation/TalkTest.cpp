/*
 * Plays stories and hints made up by the tests and watches how they hold up the battle through
 * GameManager::WaveEnd. Lines go into the dictionaries of the speech manager, and the chat manager
 * reads them when a story is started for the current chapter and dungeon. Lines must therefore be
 * added, and the stage's list filled, before the story begins.
 */
#include "../TablesTest.h"
#include "core/GameManager.h"
#include "platform/Label.h"
#include "platform/Template.h"
#include "presentation/GuideChattingManager.h"
#include "presentation/SpeechBubbleData.h"
#include "presentation/SpeechBubbleManager.h"

namespace {
/// A stage with stories of the test's own.
class TalkTest : public TablesTest {
protected:
    // The key (1, 1) is the chapter and dungeon set above it. The stage is shared with the
    // dictionary, so a list that a test puts into it is the one the managers find.
    TalkTest() {
        GameManager::CurrentChapter = GameManager::CurrentDungeon = 1;
        SceneObject& scene = Template::read("TalkTest.xml", "<Canvas><Talk/><GuideChat/></Canvas>")->copy();
        chat = scene.getInChildren<GuideChattingManager>();
        speech = scene.getInChildren<SpeechBubbleManager>();
        speech->SpeechDataDic = {{std::pair(1, 1), New}};
        speech->SpeechTextDataDic = New;
        stage = speech->SpeechDataDic.at(std::pair(1, 1));
    }
    // The lifetime is how long a line stays, the delay how long until the next one begins. The key
    // LINE_1 is expected on screen as @LINE_1.
    void addLine(int index, float lifetime, float delay) {
        const auto line = make<SpeechBubbleTextData>();
        line->Index = index;
        line->LocalizationKey = "LINE_" + std::to_string(index);
        line->Lifetime = lifetime;
        line->ChattingDelay = delay;
        speech->SpeechTextDataDic.add(index, line);
    }
    /// What is being said, in the order in which it began.
    std::vector<std::string> said() const {
        std::vector<std::string> all;
        // The newest line comes first among the children, so putting each at the front turns the
        // order round.
        for (GuideChattingComponent* line : chat->object().allInChildren<GuideChattingComponent>()) {
            if (line->isShown()) all.insert(all.begin(), line->GuideText->text);
        }
        return all;
    }

    Ref<GuideChattingManager> chat;
    Ref<SpeechBubbleManager> speech;
    Shared<SpeechBubbleData> stage;
};
using Lines = std::vector<std::string>;

TEST_F(TalkTest, AStoryHoldsTheBattleUntilItsLastLineIsOver) {
    addLine(1, 2, 2);
    addLine(2, -1, 3);
    addLine(3, 4, 4);
    stage->StartChattingTextList = {1, 2, 3};
    chat->AddDungeonStartChatting();
    EXPECT_TRUE(GameManager::WaveEnd);
    EXPECT_TRUE(chat->SkipButton->isShown());
    EXPECT_TRUE(chat->NextTouch->isShown());
    EXPECT_EQ(said(), (Lines{"@LINE_1"}));
    advance(2.1);
    EXPECT_EQ(said(), (Lines{"@LINE_2"}));
    advance(3);
    EXPECT_EQ(said(), (Lines{"@LINE_2", "@LINE_3"})) << "a line without a time stays 8 s";
    advance(3.8);
    EXPECT_TRUE(GameManager::WaveEnd);
    advance(0.2);
    EXPECT_FALSE(GameManager::WaveEnd);
    EXPECT_FALSE(chat->SkipButton->isShown());
}

TEST_F(TalkTest, EveryWayOutFreesTheBattle) {
    // A delay of 100 s keeps the story from going on by itself, so what moves it here are the
    // calls.
    addLine(1, 5, 100);
    addLine(2, 5, 100);
    addLine(3, 5, 100);
    speech->SpeechTextDataDic.at(3)->CreatureAnimation = {"nobody", "Idle"};
    stage->StartChattingTextList = {1, 2, 99, 3};
    chat->AddDungeonStartChatting();
    chat->EndDungeonChatting();
    EXPECT_FALSE(GameManager::WaveEnd);

    chat->AddDungeonStartChatting();
    chat->GoNextDungeonChatting();
    // The last entry is the newest line; earlier ones may still be shown, as they live for 5 s.
    EXPECT_EQ(said().back(), "@LINE_2");
    chat->GoNextDungeonChatting();
    frame();
    EXPECT_EQ(said().back(), "@LINE_3") << "a missing line and a missing creature hold nobody up";
    chat->GoNextDungeonChatting();
    EXPECT_FALSE(GameManager::WaveEnd);
    // Longer than the delay of 100 s, so a wait left over from either story would have shown
    // itself by now.
    advance(200);
    EXPECT_FALSE(GameManager::WaveEnd);
}

TEST_F(TalkTest, AStoryAtTheEndTellsHowLongToWait) {
    EXPECT_EQ(chat->AddDungeonEndChatting(), 0);
    EXPECT_FALSE(GameManager::WaveEnd);
    for (int i = 1; i <= 4; ++i) addLine(i, 3, 3);
    stage->EndChattingTextList = {1, 2, 3, 4};
    // Four lines of 3 s each make 12 s. Without a list the answer is 0 and the battle is not held.
    EXPECT_EQ(chat->AddDungeonEndChatting(), 12);
    EXPECT_FALSE(chat->SkipButton->isShown());
}

TEST_F(TalkTest, AHintTakesThePlaceOfTheOneBefore) {
    chat->AddChattingFromGameGuide("FIRST", 5, "");
    advance(1);
    chat->AddChattingFromGameGuide("SECOND", 5, "");
    EXPECT_EQ(said(), (Lines{"@SECOND"}));
    advance(4.5);
    // The second hint is 4.5 s old, with 0.5 s of its 5 s left, and is half faded. The first would
    // have ended at 5 s on the test's clock, yet no longer counts.
    EXPECT_NEAR(chat->object().getInChildren<GuideChattingComponent>()->GuideText->color.a, 0.5f, 0.05f);
    advance(0.6);
    EXPECT_EQ(said(), Lines());
}

TEST_F(TalkTest, WithoutACompanionOnlyTheHerosLinesAreLeft) {
    speech->FriendChatList = {2, 4};
    EXPECT_TRUE(speech->ValidTextList({1, 2, 3, 4}, false).sameElements({1, 3}));
    EXPECT_TRUE(speech->ValidTextList(nullptr, true).isEmpty());
}
}  // namespace
