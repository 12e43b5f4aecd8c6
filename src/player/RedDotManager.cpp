/*
 * Lights and clears the main screen's dots from one table of rules, follows the mail through the
 * server, and picks the arrow that the guide asks for. The timed look goes rule by rule and, the
 * quest dot aside, can only light; ForceRefreshRedDot goes dot by dot and sets each one either
 * way. Both put their questions to MustNoti, and both finish with the menu's dot, which sums up
 * dots that have just been set. onCreated reads the opening levels on which some of those answers
 * depend.
 */
#include "player/RedDotManager.h"

#include "boot/BackendItem.h"
#include "core/ConstantDataContainer.h"
#include "core/DateTimeCalculater.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Timer.h"
#include "net/EClientAction.h"
#include "net/Server_Https.h"
#include "platform/SceneObject.h"
#include "quests/GameGuideData.h"
#include "social/MailDataContainer.h"
#include "stage/DungeonPortalWindow.h"
#include "ui/UIManager.h"

COMPONENT(RedDotManager);

namespace {
using Dots = RedDotManager;
using enum RedDotManager::RedDotContentsType;

struct Rule {
    // A pointer to the member, not to an object: the table can be constant, and the manager
    // applies it to itself with this->*dot.
    Ref<SceneObject> Dots::*dot;
    Dots::RedDotContentsType type;
};

// The rules of one dot stand together, and in this order: some also mark what is best in the windows that
// they look at.
constexpr Rule Rules[] = {{&Dots::LevelUpRedDot, LevelUp},
                          {&Dots::AchieveRedDot, Achieve},
                          {&Dots::AchieveRedDot, WeeklyMission},
                          {&Dots::GrowthRedDot, GrowthDungeon},
                          {&Dots::RaidRedDot, Raid},
                          {&Dots::StarTowerRedDot, StarTower},
                          {&Dots::WorldBossRedDot, WorldBoss},
                          {&Dots::StatRedDot, Stat},
                          {&Dots::StatRedDot, MoonBless},
                          {&Dots::SkillRedDot, SkillNew},
                          {&Dots::SkillRedDot, SkillAwake},
                          {&Dots::SkillRedDot, SkillStoneEquip},
                          {&Dots::SkillRedDot, SkillJewelEquip},
                          {&Dots::EquipRedDot, WeaponBetterToEquip},
                          {&Dots::EquipRedDot, WeaponSkillLearn},
                          {&Dots::EquipRedDot, AccessoryEquip},
                          {&Dots::EquipRedDot, AccessoryAwake},
                          {&Dots::EquipRedDot, BulletOpen},
                          {&Dots::EquipRedDot, BulletSkillUp},
                          {&Dots::QuestRedDot, Quest},
                          {&Dots::ShopRedDot, Shop},
                          {&Dots::ShopFreeRedDot, ShopFree},
                          {&Dots::BattlePassRedDot, BattlePass},
                          {&Dots::EventRedDot, Event},
                          {&Dots::NewPassRedDot, NewPass},
                          {&Dots::AbyssRedDot, Abyss},
                          {&Dots::GuildRedDot, Guild},
                          {&Dots::FriendRedDot, Friend},
                          {&Dots::PortalRedDot, PortalDot},
                          {&Dots::BingoRedDot, Bingo},
                          {&Dots::TreeEventRedDot, Tree},
                          {&Dots::OnGameRedDot, OnGame},
                          {&Dots::EventBoxRedDot, EventBox},
                          {&Dots::JewelMineRedDot, JewelMine},
                          {&Dots::CraftRedDot, Craft},
                          {&Dots::EventScheduleRedDot, EventSchedule},
                          {&Dots::LabDungeonRedDot, LabDungeon},
                          {&Dots::BenefitRedDot, Benefit}};

int openLevel(const char* constant) {
    return GameRoot::instance->ConstantDataDic.at(constant)->IntValue();
}
// A missing window manager or side menu counts as closed, so the menu's own dot and arrow may
// still show.
bool isSideMenuOpen() {
    const Ref<UIManager> windows = UIManager::Instance;
    return windows && windows->SideMenu && windows->SideMenu->isActive();
}
}  // namespace

void RedDotManager::describe(ComponentType& type) {
    type.REFERENCES(LevelUpRedDot, AchieveRedDot, QuestRedDot, GrowthRedDot, WorldBossRedDot, RaidRedDot,
                    StarTowerRedDot, StatRedDot, SkillRedDot, EquipRedDot, ShopRedDot, ShopFreeRedDot,
                    BattlePassRedDot, EventRedDot, NewPassRedDot, AbyssRedDot, GuildRedDot, FriendRedDot,
                    PortalRedDot, BingoRedDot, TreeEventRedDot, OnGameRedDot, EventBoxRedDot, JewelMineRedDot,
                    CraftRedDot, EventScheduleRedDot, LabDungeonRedDot, BenefitRedDot, MailRedDot,
                    NoticeRedDot, MenuRedDot);
    type.REFERENCES(StatArrow, EquipArrow, SkillArrow, MenuArrow, PortalArrow, MissionArrow, PassArrow,
                    WorldBossArrow, GrowthArrow, ShopArrow, AutoArrow);
}

void RedDotManager::onCreated() {
    callEvery(&RedDotManager::ActiveRedDotObject, 5, 5);
    callEvery(&RedDotManager::CheckNewMail, 1, 300);
    Instance = this;
    // These four are 0 until they are read here. MustNoti passes them to CanEnterContents for the
    // tower, the raid, the abyss and the lab.
    starTowerOpenLevel = openLevel("StarTowerOpenLevel");
    raidOpenLevel = openLevel("RaidOpenLevel");
    abyssOpenLevel = openLevel("AbyssOpenLevel");
    labDungeonOpenLevel = openLevel("LabDungeonOpenLevel");
}

void RedDotManager::ActiveRedDotObject() {
    // During sleep mode the dots keep the state they had, the menu's included.
    if (GameManager::SleepMode) return;
    for (const Rule& rule : Rules) {
        // The test goes in as a function so that it runs only for a dark dot. Where a dot has
        // several rules, the first that holds lights it and the rest are not asked in this pass:
        // once Stat has lit StatRedDot, MoonBless is skipped.
        if (rule.type != Quest) RedDotChecker(*(this->*rule.dot), [&] { return MustNoti(rule.type); });
    }
    // Set outright, unlike the others: this dot goes out on the next look after the last reward is
    // taken, without waiting for a window to close.
    QuestRedDot->setActive(MustNoti(Quest));
    DungeonPortalWindow::PortalEffectControl(DungeonPortalWindow::CanEnterTrialStage());
    ShowMenuDot({AchieveRedDot, GrowthRedDot, BattlePassRedDot, MailRedDot, AbyssRedDot, GuildRedDot,
                 RaidRedDot, StarTowerRedDot, JewelMineRedDot, LabDungeonRedDot});
}

void RedDotManager::RedDotChecker(SceneObject& RedDot, const std::function<bool()>& action) {
    if (!RedDot.isActive()) RedDot.setActive(action());
}

void RedDotManager::ForceRefreshRedDot() {
    // Does nothing while the main timer stands below 3000 ms: a call at 2999 leaves the dots
    // alone, one at 3000 refreshes them.
    if (GameManager::MainTimer->GetCurrentTimeMs() < 3000) return;
    // No step in the loop head, since the inner loop moves the rule on past the whole group of one
    // dot. If the rules of a dot were split up in the table, the later group would overwrite the
    // result of the earlier one.
    for (const Rule* rule = std::begin(Rules); rule != std::end(Rules);) {
        const auto dot = rule->dot;
        bool isLit = false;
        for (; rule != std::end(Rules) && rule->dot == dot; ++rule) {
            // Once the dot is lit, its other rules are passed over without being asked, and so are
            // their side effects. WeaponBetterToEquip stands first for EquipRedDot, so its marks
            // on the weapon cards are still brought up to date here.
            isLit = isLit || MustNoti(rule->type);
        }
        (this->*dot)->setActive(isLit);
    }
    ShowMenuDot({AchieveRedDot, GrowthRedDot, BattlePassRedDot, MailRedDot, AbyssRedDot, GuildRedDot,
                 JewelMineRedDot, CraftRedDot});
}

// Reads the dots as they are now, so it has to run after they have been set.
void RedDotManager::ShowMenuDot(std::initializer_list<Ref<SceneObject>> behindMenu) {
    const bool isAnyLit = std::any_of(behindMenu.begin(), behindMenu.end(),
                                      [](const Ref<SceneObject>& dot) { return dot->isActive(); });
    // Stays dark while the side menu is open, even if a dot behind it is lit.
    MenuRedDot->setActive(isAnyLit && !isSideMenuOpen());
}

// ---- Mail and notices

void RedDotManager::CheckNewMail() {
    // A lit dot already says that there is mail, so the server isn't asked again until the dot has
    // gone out.
    if (!MailRedDot->isActive()) CheckMail();
}
void RedDotManager::CheckMail() {
    Server_Https::instance->Send(EClientAction::CHECK_MAIL, New, true);
}
void RedDotManager::CheckMailCallback(const std::string& data) {
    // Only the exact text "1" lights the dot. Any other answer, an empty one included, puts it
    // out.
    MailRedDot->setActive(data == "1");
}
void RedDotManager::ShowMailRedDot() {
    if (Instance) Instance->MailRedDot->setActive(true);
}

// Decides the dot from the mails themselves, and sets it both ways: an empty list, or one with
// nothing left to take, puts it out.
void RedDotManager::ApplyNewMailDot(const List<Shared<BackendItem>>& mails) {
    DebugLog::Log("메일 수량 : " + toText(mails.count()));
    // Built on the first call and kept for the later ones.
    if (!mailTableData) mailTableData = MailDataContainer::SetUpPackageMailRewardData();
    const bool isAnyLeft = mails.find([&](const Shared<BackendItem>& mail) {
        const auto& data = mail->CustomData;
        if (!data) return false;
        const std::string* code = data.find("MailCode");
        // A mail without a code passes this test. One with a code that the reward table doesn't
        // know is not counted.
        if (code && !mailTableData.contains(*code)) return false;
        // Some time must be left: 1 ms counts, 0 doesn't. A mail without an expiry hands on the
        // text "None" instead.
        return DateTimeCalculater::RemainTimeFromJavaScriptTime(data.get("ExpireTime", "None")).ms > 0;
    });
    MailRedDot->setActive(isAnyLeft);
}

void RedDotManager::CheckNoticeCallback() {
    // No rule covers this dot, so neither the timed look nor a forced refresh changes it.
    NoticeRedDot->setActive(true);
}

// ---- The guide's arrows

Ref<SceneObject> RedDotManager::GetArrow(GameGuideManager::GuideArrowContentsType contentsType) {
    using enum GameGuideManager::GuideArrowContentsType;
    // The targets that lie behind the side menu. The player has to open the menu before their own
    // arrows can be followed.
    const bool isBehindMenu = contentsType == Mission || contentsType == Pass || contentsType == WorldBoss ||
                              contentsType == Growth;
    const Ref<GameGuideManager> guide = GameGuideManager::Instance;
    // Also needs a current guide step that names an arrow; otherwise the menu isn't pointed at,
    // whatever the type.
    isMenuLine =
        isBehindMenu && guide && guide->CurrentData && !guide->CurrentData->ArrowContentsName.empty();
    // Asking for an arrow also sets the menu's arrow. Mission with a closed menu shows it and
    // returns MissionArrow; with an open menu it is hidden, though isMenuLine stays true. Stat
    // hides it in both cases.
    MenuArrow->setActive(isMenuLine && !isSideMenuOpen());
    switch (contentsType) {
        case Stat:
            return StatArrow;
        case Equip:
            return EquipArrow;
        case Skill:
            return SkillArrow;
        case Menu:
            return MenuArrow;
        case Portal:
            return PortalArrow;
        case Mission:
            return MissionArrow;
        case Pass:
            return PassArrow;
        case WorldBoss:
            return WorldBossArrow;
        case Growth:
            return GrowthArrow;
        case Shop:
            return ShopArrow;
        case Auto:
            return AutoArrow;
        default:
            // Types without an arrow end here, so the caller has to check for null.
            return nullptr;
    }
}
