/*
 * Checks when RedDotManager lights the dots that tell the player something is waiting, when it
 * puts them out again, and which guide arrow it hands out. The fixture builds the component from
 * generated markup, so no real screen layout is needed. Tests change shared game state, such as
 * keys, levels and clears, and then let time pass, call a refresh or ask MustNoti directly. That
 * state adds up within a test, so its steps cannot be reordered freely.
 */
#include "player/RedDotManager.h"

#include "../TablesTest.h"
#include "battle/Player.h"
#include "boot/BackendItem.h"
#include "core/GameManager.h"
#include "core/Timer.h"
#include "dungeons/AbyssManager.h"
#include "dungeons/WorldBossManager.h"
#include "growth/equipment/AccessoryData.h"
#include "growth/equipment/EquipWindow.h"
#include "growth/equipment/WeaponData.h"
#include "growth/equipment/WeaponDataComponent.h"
#include "growth/skills/SkillListData.h"
#include "net/Server_Https.h"
#include "platform/Template.h"
#include "player/BaseItemDataContainer.h"
#include "player/ClearDungeonDataContainer.h"
#include "player/RewardReasonType.h"
#include "quests/GameGuideData.h"
#include "ui/UIManager.h"

namespace {
using Contents = RedDotManager::RedDotContentsType;
using Arrows = GameGuideManager::GuideArrowContentsType;

/// A main screen that has nothing but its dots and arrows.
class RedDotManagerTest : public TablesTest {
protected:
    RedDotManagerTest() {
        std::string text = "<RedDotManager>";
        // Built from the component's own references, so a dot or arrow added to it gets an object
        // here without a change to the test. They start inactive, so a lit one was lit by the code
        // under test.
        for (const auto& reference : ComponentType::of<RedDotManager>().references()) {
            text += "<Object name=\"" + reference.name + "\" active=\"false\"/>";
        }
        dots =
            Template::read("RedDotManagerTest.xml", text + "</RedDotManager>")->copy().get<RedDotManager>();
        GameManager::MainTimer = New;
        GameManager::MainTimer->Set(3000);
        GameRoot::instance->userBaseItemDataDic = BaseItemDataContainer::SetUpUserBaseItemDataDic(New);
        Server_Https::instance = &SceneObject::create("server").add<Server_Https>();
    }
    // A negative count takes items away, which the tests use to let a condition lapse again.
    static void give(int item, int64_t count) {
        BaseItemDataContainer::AddAndSubItem(item, count, true, RewardReasonType::Mail);
    }
    static bool lit(const Ref<SceneObject>& dot) { return dot->isActive(); }

    Ref<RedDotManager> dots;
};

TEST_F(RedDotManagerTest, LooksOnlyLightDotsAndClosedWindowsPutThemOut) {
    Player::Level = 100;
    // With dungeon 1001 cleared and its reward taken, the abyss gives no reason to notify, as the
    // test of the rules below shows.
    AbyssManager::AbyssRewardAlreayGet = true;
    GameRoot::instance->ClearDungeonManager->ApplyClearDungeon(1001, 1);
    // The waiting keys are noticed by a periodic look, which falls between 4.9 and 5.1 seconds
    // here. Ten of item 2 are just enough for the raid.
    advance(4.9);
    give(2, 10);
    EXPECT_FALSE(lit(dots->RaidRedDot));
    advance(0.2);
    EXPECT_TRUE(lit(dots->RaidRedDot));
    EXPECT_TRUE(lit(dots->MenuRedDot));

    // Nine keys are too few, but the next look does not put the raid dot out; it only lights dots,
    // apart from the quest dot.
    give(2, -1);
    dots->QuestRedDot->setActive(true);
    advance(5);
    EXPECT_TRUE(lit(dots->RaidRedDot)) << "it stays until a window closes";
    EXPECT_FALSE(lit(dots->QuestRedDot)) << "this one alone goes out by itself";

    // A forced refresh clears stale dots once the main timer has reached 3000; at 2999 it leaves
    // them as they are.
    GameManager::MainTimer->Set(2999);
    dots->ForceRefreshRedDot();
    EXPECT_TRUE(lit(dots->RaidRedDot)) << "too early";
    GameManager::MainTimer->Set(3000);
    dots->ForceRefreshRedDot();
    EXPECT_FALSE(lit(dots->RaidRedDot));
    EXPECT_FALSE(lit(dots->MenuRedDot));

    GameManager::SleepMode = true;
    // This brings the keys back to ten, so sleep mode is what keeps the dot dark.
    give(2, 1);
    advance(5);
    EXPECT_FALSE(lit(dots->RaidRedDot));
}

TEST_F(RedDotManagerTest, TheMenuSumsUpWhatLiesBehindIt) {
    const Ref<UIManager> windows =
        Template::read(
            "RedDotManagerTest.xml",
            R"(<UIManager><Object name="BaseWindow"/><Object name="BlockPanel"/><Object name="SideMenu"/></UIManager>)")
            ->copy()
            .get<UIManager>();
    // SideMenu starts out active, which counts as an open menu, so a lit mail dot does not yet
    // light the menu dot.
    dots->MailRedDot->setActive(true);
    dots->ActiveRedDotObject();
    EXPECT_FALSE(lit(dots->MenuRedDot)) << "the menu is open";
    windows->SideMenu->setActive(false);
    dots->ActiveRedDotObject();
    EXPECT_TRUE(lit(dots->MenuRedDot));
    // An empty answer puts the mail dot out. The menu dot follows at the next ActiveRedDotObject,
    // which works it out anew from the dots behind it.
    dots->CheckMailCallback("");
    dots->ActiveRedDotObject();
    EXPECT_FALSE(lit(dots->MenuRedDot));
}

TEST_F(RedDotManagerTest, MailsLightTheirDotWhileTheyLast) {
    const auto mail = [](const Dictionary<std::string, std::string>& data) {
        Shared<BackendItem> item = New;
        item->CustomData = data;
        return item;
    };
    const std::string past = toText(Clock::utc().unixMs() - 1),
                      future = toText(Clock::utc().unixMs() + 60'000);
    // One lasting mail among expired ones is enough. A mail with an empty dictionary has no expiry
    // and counts, while one whose dictionary is null or whose MailCode is unknown does not.
    const std::pair<List<Shared<BackendItem>>, bool> cases[] = {
        {{mail(nullptr), mail({{"ExpireTime", past}})}, false},
        {{mail({{"ExpireTime", past}}), mail({{"ExpireTime", future}})}, true},
        {{mail({{"MailCode", "Unknown"}})}, false},
        {{mail(New)}, true},
        {New, false}};
    for (const auto& [mails, isLit] : cases) {
        dots->ApplyNewMailDot(mails);
        EXPECT_EQ(lit(dots->MailRedDot), isLit);
    }
}

TEST_F(RedDotManagerTest, ArrowsOfTheMenuPointAtItsButtonToo) {
    GameGuideManager::Instance = &SceneObject::create("guide").add<GameGuideManager>();
    GameGuideManager::Instance->CurrentData = New;
    GameGuideManager::Instance->CurrentData->ArrowContentsName = "Pass";
    EXPECT_EQ(dots->GetArrow(Arrows::Pass), dots->PassArrow);
    // GetArrow also sets isMenuLine and the menu's own arrow. The next call, for an arrow outside
    // the menu, must undo both.
    EXPECT_TRUE(dots->isMenuLine && lit(dots->MenuArrow));
    EXPECT_EQ(dots->GetArrow(Arrows::Equip), dots->EquipArrow);
    EXPECT_FALSE(dots->isMenuLine || lit(dots->MenuArrow));
    GameGuideManager::Instance->CurrentData->ArrowContentsName = "";
    dots->GetArrow(Arrows::Mission);
    EXPECT_FALSE(dots->isMenuLine);
    EXPECT_FALSE(dots->GetArrow(Arrows::None));
}

TEST_F(RedDotManagerTest, EachContentHasItsRule) {
    GameRoot& root = *GameRoot::instance;
    const auto expect = [&](Contents type, bool isWaiting, const char* when) {
        EXPECT_EQ(dots->MustNoti(type), isWaiting) << nameOf(type) << " " << when;
    };
    // Covers numbers from -1 upwards, so a value without a rule must answer false instead of
    // failing. This runs before any state is changed, since the later steps light several
    // contents.
    for (int type = -1; type <= 46; ++type) {
        const auto content = static_cast<Contents>(type);
        const bool isNewForAll = content == Contents::TimeLimitProduct;
        expect(content, isNewForAll, "of a new player");
    }

    Player::Level = 50;
    expect(Contents::Abyss, true, "before the first clear");
    root.ClearDungeonManager->ApplyClearDungeon(1001, 1);
    expect(Contents::Abyss, true, "while this week's reward waits");
    AbyssManager::AbyssRewardAlreayGet = true;
    expect(Contents::Abyss, false, "when all is taken");

    // Item 4 opens with the crescent moon and item 3 with the half moon. The keys are swapped in
    // between, so the second check sees a key that the current grade cannot use yet.
    give(4, 1);
    expect(Contents::GrowthDungeon, false, "before the crescent moon");
    Player::moonGrade = Player::MoonGrade::Crescent;
    expect(Contents::GrowthDungeon, true, "with a key");
    give(4, -1);
    give(3, 1);
    expect(Contents::GrowthDungeon, false, "with a key for later");
    Player::moonGrade = Player::MoonGrade::HalfMoon;
    expect(Contents::GrowthDungeon, true, "with a key that now opens");

    WorldBossManager::Instance->worldBossIsOpen = true;
    expect(Contents::WorldBoss, true, "that was not fought yet");
    WorldBossManager::Instance->EntrySeason = true;
    expect(Contents::WorldBoss, false, "that was fought");

    Player::Level = 80;
    // Nine and then one more: the raid asks for ten keys, not for just one.
    give(2, 9);
    expect(Contents::Raid, false, "with too few keys");
    give(2, 1);
    expect(Contents::Raid, true, "with enough keys");
    give(141, 1);
    expect(Contents::Bingo, true, "with a dart");

    root.SkillListDataContainer.add(1, New);
    expect(Contents::SkillNew, false, "without the mark");
    root.SkillListDataContainer.at(1)->IsNewItem = true;
    expect(Contents::SkillNew, true, "with the mark");
    root.AccessoryDataContainer = {{1, New}, {2, New}};
    root.AccessoryDataContainer.at(2)->HasItem = true;
    expect(Contents::AccessoryEquip, true, "when none is worn");
    // The worn accessory is not the owned one: it is enough that one of them is worn.
    root.AccessoryDataContainer.at(1)->Equiped = true;
    expect(Contents::AccessoryEquip, false, "when one is worn");
}

TEST_F(RedDotManagerTest, TheBestWeaponStandsLast) {
    EquipWindow::Instance = &SceneObject::create("window").add<EquipWindow>();
    const auto& cards = EquipWindow::Instance->weaponComponentList;
    // The position in the list stands for strength. An owned weapon after the worn one counts as
    // better, the first card alone does not, and the fourth stays unowned.
    for (int i = 0; i < 4; ++i) {
        auto& card = SceneObject::create("card").add<WeaponDataComponent>();
        card.WeaponData = New;
        cards.add(&card);
    }
    const auto isBetter = [&] { return dots->MustNoti(Contents::WeaponBetterToEquip); };
    cards[0]->WeaponData->HasItem = true;
    EXPECT_FALSE(isBetter()) << "everybody has the first";
    cards[1]->WeaponData->HasItem = cards[1]->WeaponData->Equiped = true;
    EXPECT_FALSE(isBetter());
    cards[2]->WeaponData->HasItem = true;
    EXPECT_TRUE(isBetter());
}
}  // namespace
