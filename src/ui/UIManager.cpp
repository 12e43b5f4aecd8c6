/*
 * Opens, closes and tracks windows, and switches parts of the main screen. WindowTable rows fill
 * WindowList at creation; OpenWindow looks up the row, clears its depth, copies or wakes the
 * window, and then records it in OpenedWindow. SpawnWindowList holds the windows that exist, open
 * or hidden, while OpenedWindow holds the open ones by depth. CloseWindow takes the record away,
 * and CloseWindowFinal hides or destroys the object. The fixed step reads the back key, and the
 * auto button keeps its state in the player's saved client data.
 */
#include "ui/UIManager.h"

#include "battle/BossHpBarController.h"
#include "battle/Player.h"
#include "boot/BackendConnect.h"
#include "boot/ERankType.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "dungeons/WorldBossManager.h"
#include "growth/character/CalculateBattleScoreDataContainer.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/PlayerStatWindow.h"
#include "growth/character/UIMoonController.h"
#include "growth/skills/SkillUIDataContainer.h"
#include "net/ChattingPanel.h"
#include "net/ServerForcedStopGameWindow.h"
#include "platform/Device.h"
#include "platform/Element.h"
#include "platform/Input.h"
#include "platform/Label.h"
#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"
#include "platform/Template.h"
#include "platform/Tween.h"
#include "player/CharData.h"
#include "player/ClientUserDataContainer.h"
#include "player/RedDotManager.h"
#include "player/RewardMessage.h"
#include "presentation/AudioComponentPool.h"
#include "presentation/CameraEffectController.h"
#include "quests/GuideConditionType.h"
#include "quests/GuideQuestContainer.h"
#include "skill/AutoBehavior.h"
#include "social/BossSpawnComponent.h"
#include "stage/BattleDefineRuleController.h"
#include "stage/KillCountController.h"
#include "ui/CenterMessage.h"
#include "ui/ChainOpenWindowManager.h"
#include "ui/EnemyHpBarComponent.h"
#include "ui/LocalizationTextManager.h"
#include "ui/SpriteSelecter.h"
#include "ui/UIBattleDefineController.h"

COMPONENT(UIManager);

namespace {
// How far to the side an inner panel waits while it is closed.
constexpr float PanelWay = 1200;
// StartAuto writes under this key and CheckSaveDataForAutoButton reads it; a changed name would
// lose the choice that players have saved.
constexpr const char* AutoSave = "AutoButton";

// Made at the first loading screen, so that others find them.
constexpr windowType FirstOpenWindow[] = {
    windowType::shop,        windowType::stat,       windowType::Skill,
    windowType::EquipItem,   windowType::achieve,    windowType::GrowthDungeon,
    windowType::DropItemBox, windowType::gameOption, windowType::rank};
// CloseWindowFinal only hides these, so the next opening wakes the same object instead of copying
// the template again.
constexpr windowType DontDestroyWindow[] = {
    windowType::shop,        windowType::stat,       windowType::Skill,         windowType::EquipItem,
    windowType::achieve,     windowType::gameOption, windowType::WeaponInfo,    windowType::SkillInfo,
    windowType::DropItemBox, windowType::rank,       windowType::AccessoryInfo, windowType::mail,
    windowType::gachaResult};
// The back key leaves them to their own buttons.
constexpr windowType DontCloseWindow[] = {windowType::gachaResult,
                                          windowType::StoneReroll,
                                          windowType::gacha,
                                          windowType::SelectWindow,
                                          windowType::AbyssFail,
                                          windowType::AbyssClear,
                                          windowType::ReturnReward,
                                          windowType::PlayerDeadWindow,
                                          windowType::FailWindow,
                                          windowType::StarTowerClearWindow,
                                          windowType::GrowthDungeonResult,
                                          windowType::CaveClearWindow,
                                          windowType::GoldDungeonResultWindow,
                                          windowType::RaidClear,
                                          windowType::RaidFail,
                                          windowType::StoryDungeonClearWindow};

// The array's length is deduced from the argument, so the lists above can grow without a count to
// keep in step.
template <size_t N>
bool isAmong(const windowType (&all)[N], windowType type) {
    return std::find(std::begin(all), std::end(all), type) != std::end(all);
}

void report(const std::string& what, const std::exception& failure) {
    CrashReports::log(what + ": " + failure.what());
    DebugLog::LogError(failure);
}
}  // namespace

void WindowListData::describe(Shape& shape) {
    shape.FIELDS(Type, PrefabName, Depths);
    shape.key(Type);
}
// ReadyToPrefab asks for the rows by this same name, so the two must change together.
static const Table<WindowListData> table("WindowTable");

void UIManager::describe(ComponentType& type) {
    // ShowWindow and CheckBlockPanel use these two without a null test, so a scene must have them.
    // Code here that switches an optional part tests it first.
    type.REFERENCES(BaseWindow, BlockPanel);
    type.OPTIONAL(ServerConnectPanel, StatSelected, SkillSelected, EquipSelected, ServerForcedStopGameWindow,
                  RewardMessage, SideMenu, BattleScoreText, RankingText, CameraEffectController, EnemyHpBar,
                  KillCountBar, BossSpawnComponent, FilterImageList, TouchParents, DeemController,
                  DeemMaskList);
    type.OPTIONAL(autoButtonOn, autoButtonOff);
    type.OPTIONAL(UIDisableLoading, TopLine, BottomLine, ExitDungeonButton, ChatButton, RewardBoxSelected,
                  PresetObject, PresetLockButton, OpenSkillEquipManyButton, DungeonTimer, DungeonRankPanel,
                  DungeonName, TimerText, DungeonCreatureCounter, RankSelecter, BossHpBar, BattleDefineUI,
                  UIMoon, chattingPanel);
    type.OPERATIONS(OpenWindowFromGUI, CloseTopDepthsWindow, StartAuto);
}

void UIManager::onCreated() {
    // Set before the rest, so that whatever the following steps call can already find the manager.
    Instance = this;
    ReadyToPrefab();
    SetUpDamageFontAsset();
    BlockPanel->setActive(false);
    // The fixed step uses this controller without a test, so it has to exist before the first step
    // runs.
    BattleDefineRuleController = New;
    BattleDefineRuleController->InitController(KillCountBar);
}

void UIManager::SetUpDamageFontAsset() {
    LocalizationTextManager::instance->UpdateDamageFontAsset();
}
void UIManager::ReadyToPrefab() {
    for (const Shared<WindowListData>& row :
         GameRoot::instance->GetTableData<WindowListData>("WindowTable")) {
        if (const auto type = enumNamed<windowType>(row->Type)) {
            // Only names that match a windowType get in. A type without a row is later ignored by
            // both OpenWindow and CloseWindow.
            WindowList.obtain(*type, row);
        } else {
            DebugLog::LogError("WindowTable: " + row->Type + " is no windowType");
        }
    }
}

void UIManager::AddIBaseWindow(windowType type, const Ref<IBaseWindow>& window) {
    // The controller is made here if there is none yet, so a window may register itself before
    // ShowWindow has asked for its entry.
    SpawnWindowList.obtain(type, New)->windowFunction = window;
}

// ---- Opening

void UIManager::OpenWindow(windowType type, const Shared<IBaseWindowParameter>& parameter) {
    const auto& friends = GameRoot::instance->FriendCreatureManager;
    if (type == windowType::FriendCreatureWindow && friends && friends->CheckOnFriendDungeon()) {
        // FriendCreatureWindow gives the key CAN_NOT_OPEN_WINDOW_FRIENDCREATUREWINDOW, so the text
        // table needs an entry spelled that way.
        const std::string key = "CAN_NOT_OPEN_WINDOW_" + toUpper(nameOf(type));
        return CenterMessage::Open(LocalizationTextManager::instance->GetStringWithLocalKey(key), 1.5f);
    }
    const Shared<WindowListData>* found = WindowList.find(type);
    if (!found) return;
    const Shared<WindowListData> row = *found;

    // One window per depth: asking for the one already open changes nothing, and a different one
    // is closed first. If that closing throws, the failure is reported and the new window still
    // opens.
    if (const OpenedWindowData* opened = OpenedWindow.find(row->Depths)) {
        if (opened->Type == type) return;
        try {
            CloseWindow(opened->Type);
        } catch (const std::exception& failure) {
            report("CloseWindowError - " + nameOf(type), failure);
        }
    }
    try {
        CrashReports::log("OpenWindow - " + nameOf(type));
        // Marks the opening as under way. CloseWindow erases the mark, which is how a window that
        // closes itself while it is being shown is noticed below.
        _opening.push_back(type);
        ShowWindow(type, *row, parameter);
        // Nothing erased means the window was closed during ShowWindow. Recording it now would
        // leave a closed window listed as open and the block panel up.
        if (!std::erase(_opening, type)) return;
        WindowDataChangeForWindowDepth(type, false, windowOpenType::None);
        SpawnIconEffect(type, true);
        CheckBlockPanel(true);
        // Only the first window open takes the score; one opened above it at another depth leaves
        // the remembered value alone.
        if (OpenedWindow.count() == 1) CalculateBattleScoreDataContainer::RememberBattleScore();
    } catch (const std::exception& failure) {
        // The mark must go on failure too, or it would stay behind for a later opening of the same
        // type.
        std::erase(_opening, type);
        report("OpenWindowError - " + nameOf(type), failure);
    }
}

void UIManager::ShowWindow(windowType type, const WindowListData& row,
                           const Shared<IBaseWindowParameter>& parameter) {
    // The entry is in the list before the template is copied, so a window that calls
    // AddIBaseWindow while being made fills this same controller.
    const Shared<WindowController> window = SpawnWindowList.obtain(type, New);
    if (window->windowPrefab) {
        window->windowPrefab->setActive(true);
    } else {
        const Shared<Template> original = loadTemplate("Prefab/Window/" + row.PrefabName);
        if (!original) fail("there is no window " + row.PrefabName);
        // Depths count from 1 and children from 0: a window of depth 3 goes under child 2.
        SceneObject& object = original->copy(&BaseWindow->child(row.Depths - 1));
        object.setPosition({});
        object.setScale(1);
        object.get<Element>()->stretch();
        window->windowPrefab = &object;
    }
    // AddIBaseWindow must have supplied windowFunction by now, since it is used without a test.
    window->windowFunction->OpenWindow(parameter);
}

void UIManager::OpenWindowAfterDelay(windowType type, const Shared<IBaseWindowParameter>& parameter,
                                     float delay) {
    startRoutine(OpenLater(type, parameter, delay));
}
// The parameter is taken by value because the routine goes on after the caller has returned, when
// a reference could dangle. The checks in OpenWindow run after the wait, against the state at that
// time.
Routine UIManager::OpenLater(windowType type, Shared<IBaseWindowParameter> parameter, float delay) {
    co_await Wait(delay);
    OpenWindow(type, parameter);
}

void UIManager::OpenWindowFromGUI(std::string name) {
    const auto type = enumNamed<windowType>(name);
    if (!type) return DebugLog::LogWarning("정의되지 않은 Enum값 사용 - " + name);
    // The world boss goes by way of its record instead of straight to OpenWindow.
    if (*type == windowType::worldBoss) {
        GetWorldBossBestRecord();
    } else {
        OpenWindow(*type);
    }
}

void UIManager::InitAllWindowInstance() {
    // Opening and closing each in turn makes its object ahead of use. Closing before the next one
    // also frees the depth for it.
    for (const windowType type : FirstOpenWindow) {
        OpenWindow(type);
        const Ref<PlayerStatWindow> hero = PlayerStatWindow::instance;
        if (type == windowType::stat && hero) hero->SetMoonBlessPanel();
        CloseWindow(type);
    }
    BackendConnect& backend = *BackendConnect::instance;
    backend.GetLeaderBoardMyRank(ERankType::WorldBoss, ELeaderBoardResultTarget::WorldBoss, false);
    backend.CheckWorldBossState(WorldBossCheckReturn::OpenWorldBossWindow, false);
}

// ---- Closing

void UIManager::CloseWindow(windowType type) {
    const Shared<WindowListData>* row = WindowList.find(type);
    if (!row) return;
    // Tells an OpenWindow still running for this type that its window has been closed.
    std::erase(_opening, type);
    const int depth = (*row)->Depths;
    AudioComponentPool::PlayUISound("Sounds/CloseWindow");
    if (RedDotManager::Instance) RedDotManager::Instance->ForceRefreshRedDot();
    if (SpawnWindowList.isEmpty()) return;

    if (const Shared<WindowController>* found = SpawnWindowList.find(type)) {
        // A copy of the shared pointer keeps the controller alive even if the window's own
        // CloseWindow takes its entry out of the list.
        const Shared<WindowController> window = *found;
        if (window->windowPrefab) {
            // A window already hidden is not told to close a second time, but its depth is still
            // freed.
            if (window->windowPrefab->isActive()) window->windowFunction->CloseWindow();
            OpenedWindow.remove(depth);
        } else {
            // There is no object for this type, so the depth is freed only if this type holds it;
            // another window there stays recorded. The empty controller goes as well.
            const OpenedWindowData* opened = OpenedWindow.find(depth);
            if (opened && opened->Type == type) OpenedWindow.remove(depth);
            SpawnWindowList.remove(type);
        }
        if (GameManager::Instance) {
            ChainOpenWindowManager& chain = GameManager::Instance->GetChainOpenInstance();
            if (chain.ResolveChainOpenWindow(type)) chain.StartOpenReturnLobbyWindows();
        }
        SpawnIconEffect(type, false);
    } else {
        OpenedWindow.remove(depth);
    }
    // Has to come after the depth is freed, because the panel is lowered only when no window is
    // left.
    CheckBlockPanel(false);
    CalculateBattleScoreDataContainer::AnnounceBattleScoreChange();
}

void UIManager::CloseWindowFinal(windowType type) {
    const Shared<WindowController>* window = SpawnWindowList.find(type);
    if (!window) return;
    // Taken out before the entry is removed, since that may free the controller the pointer leads
    // to.
    const Ref<SceneObject> object = (*window)->windowPrefab;
    if (object && isAmong(DontDestroyWindow, type)) {
        object->setActive(false);
        return;
    }
    SpawnWindowList.remove(type);
    if (object) SceneObject::destroy(object);
}

void UIManager::CloseTopDepthsWindow() {
    // Depths start at 1, so 0 can stand for no open window.
    int top = 0;
    for (const auto& [depth, window] : OpenedWindow) top = std::max(top, depth);
    if (!top) return;
    const windowType type = OpenedWindow.at(top).Type;
    // If the top window is one the key must leave, nothing closes: the windows beneath it are not
    // tried.
    if (!isAmong(DontCloseWindow, type)) CloseWindow(type);
}

void UIManager::CloseAllWindow() {
    // Unlike the back key, this does not spare the types in DontCloseWindow.
    for (const OpenedWindowData& window : OpenedWindow.values()) CloseWindow(window.Type);
}

void UIManager::WindowDataChangeForWindowDepth(windowType type, bool isClose, windowOpenType path) {
    const int depth = WindowList.at(type)->Depths;
    if (isClose) {
        OpenedWindow.remove(depth);
    } else {
        OpenedWindow.set(depth, {type, path});
    }
}

void UIManager::CheckBlockPanel(bool isOpen) {
    // Opening raises the panel at once. Closing lowers it only when the last window has gone: with
    // two open, closing one leaves it up.
    if (isOpen || OpenedWindow.isEmpty()) BlockPanel->setActive(isOpen);
}

// ---- What others ask

bool UIManager::IsWindowOpened(windowType type) const {
    for (const auto& [depth, window] : OpenedWindow) {
        if (window.Type == type) return true;
    }
    return false;
}
Ref<SceneObject> UIManager::GetWindowObject(windowType type) const {
    // A window that is hidden but kept is found too, so a result here does not mean that it is
    // open; IsWindowOpened tells that.
    const Shared<WindowController>* window = SpawnWindowList.find(type);
    return window ? (*window)->windowPrefab : nullptr;
}

bool UIManager::CanEnterContents(int openLevel) {
    return Player::Level >= openLevel;
}
bool UIManager::CanEnterGrowthDungeon() {
    // Grades are compared by their order in the enum, so moving an entry there changes who may
    // enter.
    return Player::moonGrade >= Player::MoonGrade::Crescent;
}
bool UIManager::CanEnterWorldBoss() {
    return Player::moonGrade >= Player::MoonGrade::HalfMoon;
}
bool UIManager::CanEnterJewelMine() {
    return Player::moonGrade >= Player::MoonGrade::BlueMoon;
}

void UIManager::SpawnIconEffect(windowType type, bool isOpen) {
    const auto show = [](const Ref<SceneObject>& mark, bool shown) {
        if (mark) mark->setActive(shown);
    };
    show(StatSelected, type == windowType::stat && isOpen);
    // All three marks are set on each call, so opening the shop puts them all out. The info
    // windows light their mark whether they open or close, so closing SkillInfo leaves
    // SkillSelected lit.
    show(SkillSelected, type == windowType::SkillInfo || (type == windowType::Skill && isOpen));
    show(EquipSelected, (type == windowType::EquipItem && isOpen) || type == windowType::WeaponInfo ||
                            type == windowType::AccessoryInfo);
}

void UIManager::SetUpBaseWindowTransform(Element& panel, innerWindowType side) {
    if (side == innerWindowType::None) return;
    const float x = side == innerWindowType::Left ? -PanelWay : PanelWay;
    // Puts the panel at its waiting place at once and keeps its height: a left panel goes to x
    // -1200.
    panel.setAnchoredPosition({x, panel.anchoredPosition().y});
}
void UIManager::WindowTransform(Element& panel, innerWindowType side, bool isOpen) {
    if (side == innerWindowType::None) return;
    const float outside = side == innerWindowType::Left ? -PanelWay : PanelWay;
    // Slides between the waiting place and x 0: a left panel goes from -1200 to 0 on opening and
    // back on closing.
    moveX(panel, isOpen ? 0 : outside, 0.1f, true);
}

// ---- What stages change on the main screen

void UIManager::ShowPart(const Ref<SceneObject>& part, bool shown) {
    if (part) part->setActive(shown);
}
void UIManager::ShowPart(const Ref<Component>& part, bool shown) {
    // The whole object that carries the component is switched, with everything else on it.
    if (part) part->object().setActive(shown);
}
void UIManager::StartTextScaleControl(float seconds) {
    if (TimerText) startRoutine(Pulse(&TimerText->object(), seconds));
}
void UIManager::StartRankScaleControl(float seconds) {
    if (RankSelecter) startRoutine(Pulse(&RankSelecter->object(), seconds));
}
Routine UIManager::Pulse(Ref<SceneObject> part, float seconds) {
    // Testing the part on each round ends the routine if the object goes away during a wait.
    for (float time = 0.02f; part; time += 0.02f) {
        // Shrinks from double size to normal. With seconds at 0.1 the first step is 0.02 / 0.1, a
        // fifth of the way. The cap at 1 makes the last step land on normal size, and the exit
        // test comes after it for that reason.
        part->setScale(blend(2.0f, 1.0f, std::min(time / seconds, 1.0f)));
        if (time > seconds) co_return;
        co_await Wait{0.02f};
    }
}

// ---- Automatic battle

void UIManager::StartAuto() {
    // A reference to the shared flag, so the flip on the next line is what the battle code sees.
    bool& isAuto = *AutoBehavior::isAuto;
    isAuto = !isAuto;
    ShowParts(isAuto, &UIManager::autoButtonOn);
    ShowParts(!isAuto, &UIManager::autoButtonOff);
    GameRoot::instance->userClientSaveData.set(AutoSave, toText(isAuto));
    ClientUserDataContainer().SaveUserClientSaveData();
    // Only switching on counts for the guide quest; the choice is saved either way.
    if (!isAuto) return;
    GameRoot::instance->GuideQuestManager->CheckGuideComplete(GuideConditionType::StartAuto, "ConditionValue",
                                                              false);
}
void UIManager::CheckSaveDataForAutoButton() {
    const std::string* saved = GameRoot::instance->userClientSaveData.find(AutoSave);
    // StartAuto flips the flag, so it may be called only while the flag is off; otherwise
    // restoring a saved "True" would switch automatic battle off.
    if (saved && equalsIgnoringCase(*saved, "True") && !AutoBehavior::isAuto) StartAuto();
}

// ---- The back key

void UIManager::onFixedStep() {
    CheckBackKey();
    BattleDefineRuleController->UpdateDungeonUI(false);
}

void UIManager::CheckBackKey() {
    // Several steps may see one press: the first of them acts.
    if (!Input::wentDown(Key::Escape)) {
        delayUpdateCountPressESC = 5;
    } else if (delayUpdateCountPressESC < 5) {
        // Swallows the further steps that see the same press. With three steps in one frame the
        // first acts and sets 0, the others count 1 and 2, and the next step without a press makes
        // the key ready again at 5.
        ++delayUpdateCountPressESC;
    } else {
        delayUpdateCountPressESC = 0;
        // With no window open the key asks about quitting. With one open it closes the top one,
        // unless the server connection panel is showing.
        if (!CheckAnyWindowOpened()) {
            OpenQuitWindow();
        } else if (!ServerConnectPanel || !ServerConnectPanel->isShown()) {
            CloseTopDepthsWindow();
        }
    }
}

void UIManager::ServerConnectWait(bool, bool) {
    NOT_BUILT("UIManager::ServerConnectWait");
}
void UIManager::GetWorldBossBestRecord() {
    NOT_BUILT("UIManager::GetWorldBossBestRecord");
}
void UIManager::SetUpSkillSlot(bool onStart) {
    NOT_BUILT("UIManager::SetUpSkillSlot");  // the buttons
    SkillUIDataContainer& skills = *GameRoot::instance->SkillUIManager;
    const int preset = GameRoot::instance->GetCharDataIntValue(CharData::SelectPreset);
    const auto placed = SkillUIDataContainer::SlotListToDictionary(skills.SelectSkillSlotList);
    // Slots count from 1 up to and including MostSlots, and each is registered for the chosen
    // preset, not just those that have something placed.
    for (int slot = 1; slot <= SkillUIDataContainer::MostSlots; ++slot) {
        skills.RegistSkill(preset, slot, placed.get(slot), onStart);
    }
}
void UIManager::UpdateSkillSlot() {
    NOT_BUILT("UIManager::UpdateSkillSlot");
}
void UIManager::UpdateNewBattleRank(GRankName, GRankName) {
    NOT_BUILT("UIManager::UpdateNewBattleRank");
}
void UIManager::TransformLeftTop(bool) {
    NOT_BUILT("UIManager::TransformLeftTop");
}
void UIManager::MustCloseSideMenu() {
    // Without a side menu, or with one already hidden, there is nothing to do.
    if (SideMenu && SideMenu->isActive()) TransformLeftTop(false);
}
void UIManager::UpdateCurrencyUI() {
    NOT_BUILT("UIManager::UpdateCurrencyUI");
}
void UIManager::UpdateCampaignSweepButton() {
    NOT_BUILT("UIManager::UpdateCampaignSweepButton");
}
void UIManager::UpdateEventButtonAtDailyReset() {
    NOT_BUILT("UIManager::UpdateEventButtonAtDailyReset");
}
void UIManager::UpdateNewUserBattlePass() {
    NOT_BUILT("UIManager::UpdateNewUserBattlePass");
}
void UIManager::UpdateBenefitIcon() {
    NOT_BUILT("UIManager::UpdateBenefitIcon");
}
void UIManager::UpdateExpUI() {
    NOT_BUILT("UIManager::UpdateExpUI");
}
void UIManager::UpdateRankingText(int64_t) {
    NOT_BUILT("UIManager::UpdateRankingText");
}
