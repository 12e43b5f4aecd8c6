/*
 * Checks the popup that shows rewards as cards: which cards appear, how they are reused and how
 * long the popup stays open. It is built from its own template and fed with reward text parsed by
 * RewardManager, or with a single code or a list of amounts. The tests then read the card objects
 * and let time pass.
 */
#include "player/RewardMessage.h"

#include "../TablesTest.h"
#include "platform/Element.h"
#include "platform/Image.h"
#include "platform/Label.h"
#include "platform/ScrollArea.h"
#include "platform/Template.h"
#include "player/RewardManager.h"
#include "ui/ItemComponent.h"

namespace {
class RewardMessageTest : public TablesTest {
protected:
    RewardMessageTest() {
        SceneObject& screen = Template::read("Test.xml", "<Canvas><RewardPopup/></Canvas>")->copy();
        popup = screen.getInChildren<RewardMessage>();
    }
    void show(const std::string& rewards, float seconds = 2) {
        popup->SetRewardMessage(RewardManager::MakeRewardsUsingCallBackData(rewards), seconds, true);
    }
    bool isShown() const { return popup->object().isActive(); }
    /// "Golden Lamp Oil 3|..." of the cards that are seen, then how many wait.
    std::string cards() const {
        std::string text;
        int idle = 0;
        for (const Ref<ItemComponent>& card : popup->ItemComponentList) {
            // Cards that are not needed stay in the list as inactive objects, so they are counted
            // instead of described.
            if (!card->object().isActive()) {
                ++idle;
                continue;
            }
            const Label& count = *card->ItemCount;
            text += card->ItemCode + (count.object().isActive() ? " " + count.text : "") + "|";
            EXPECT_TRUE(card->ItemIcon->sprite) << card->ItemCode;
            EXPECT_TRUE(card->BottomText->object().isActive());
            EXPECT_FALSE(card->BottomText->text.starts_with("@")) << card->BottomText->text;
        }
        return text + toText(idle);
    }

    Ref<RewardMessage> popup;
};

TEST_F(RewardMessageTest, CardsAreUsedAgainAndMailIsOnlyMentioned) {
    show("2-Ember_Moss-5|4-Some_Mail-1|1-Gold-7000|2-Booster_Charm-1");
    // Four rewards give three cards, as the mail gets none and turns on the info panel instead.
    // The next call needs one card and leaves the other two idle.
    EXPECT_EQ(cards(), "Ember_Moss 5|Gold 7,000|Booster_Charm 1|0");
    EXPECT_TRUE(popup->RewardInfoPanel->isActive());
    show("2-Lab_Key-2");
    EXPECT_EQ(cards(), "Lab_Key 2|2");
    EXPECT_FALSE(popup->RewardInfoPanel->isActive());
    EXPECT_FALSE(popup->ScrollView->scrolling);
    show("2-Lab_Key-2|2-Lab_Key-2|2-Lab_Key-2|2-Lab_Key-2|2-Lab_Key-2|2-Lab_Key-2|2-Lab_Key-2|2-Lab_Key-2");
    EXPECT_TRUE(popup->ScrollView->scrolling);

    // A count of 0 hides the number on the card. Seven of the eight cards from the call before are
    // idle now.
    popup->SetRewardMessage("Feather_Phoenix", 0, 2, false);
    EXPECT_EQ(cards(), "Feather_Phoenix|7");
    EXPECT_FALSE(popup->EffectObject->isActive());
    popup->SetRewardMessage(List<std::string>{"1500", "99999999999999999999"}, 2, true);
    EXPECT_EQ(popup->ItemComponentList.count(), 2);
    // The list holds experience first and gold second. Large amounts show their two highest units
    // and are cut, not rounded: 99Qi 999Qa.
    EXPECT_TRUE(cards().starts_with("Exp 1,500|Gold 99Qi 999Qa")) << cards();
    frame();
    const auto widthOf = [](SceneObject& object) { return object.get<Element>()->size().x; };
    EXPECT_EQ(widthOf(popup->ScrollView->object()), widthOf(*popup->Contents)) << "they stand in the middle";
}

TEST_F(RewardMessageTest, EachRewardStaysItsWholeTime) {
    show("2-Lab_Key-1");
    advance(1);
    // The second reward comes after one second and starts the two seconds again. So the popup is
    // still open at 2.9 seconds and closed at 3.1.
    show("2-Lab_Key-1");
    advance(1.9);
    EXPECT_TRUE(isShown());
    advance(0.2);
    EXPECT_FALSE(isShown() || popup->isOpen);
}

TEST_F(RewardMessageTest, NothingButMailOpensNothing) {
    for (const char* rewards : {"4-Some_Mail-1|8-Some_Product-1", ""}) {
        show(rewards);
        EXPECT_FALSE(isShown()) << rewards;
    }
}

TEST_F(RewardMessageTest, ACardThatFailsDoesNotKeepThePopupOpen) {
    // One entry makes the call throw, where two worked above. The closing time must take effect
    // all the same, or the popup would stay on the screen.
    EXPECT_THROW(popup->SetRewardMessage(List<std::string>{"1500"}, 2, true), Failure);
    advance(2.1);
    EXPECT_FALSE(isShown());
}
}  // namespace
