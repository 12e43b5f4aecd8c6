#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "platform/Component.h"
#include "ui/BaseWindow.h"

class BattleDefineRuleController;
class BossHpBarController;
class BossSpawnComponent;
class CameraEffectController;
class Element;
class ChattingPanel;
class EnemyHpBarComponent;
enum class GRankName : int32_t;
class KillCountController;
class Label;
class ServerForcedStopGameWindow;
class RewardMessage;
class Shape;
class SkillSlotComponent;
class SpriteSelecter;
class UIBattleDefineController;
class UIMoonController;

/// What the player is asked after a battle.
NAMED_ENUM(EOpenSelectMessege, None, OpenAppReview)
/// How a window was opened.
NAMED_ENUM(windowOpenType, None, SideMenu, SecondSideMenu)

/// Which template a window is made from, and how high it lies.
struct WindowListData {
    std::string Type;
    std::string PrefabName;
    int Depths = 1;
    void describe(Shape& shape);
};

struct OpenedWindowData {
    windowType Type = windowType::None;
    windowOpenType OpenPath = windowOpenType::None;
};

/// The windows and the main screen. Windows are made when they are first needed; at most one is open at each
/// depth.
class UIManager : public Component {
public:
    static inline Static<Ref<UIManager>> Instance;
    void describe(ComponentType& type);

    struct WindowController {
        Ref<SceneObject> windowPrefab;
        Ref<IBaseWindow> windowFunction;
    };

    Ref<SceneObject> BaseWindow;  // its children are the depths
    Ref<SceneObject> BlockPanel;
    Ref<SceneObject> ServerConnectPanel;
    Ref<SceneObject> StatSelected, SkillSelected, EquipSelected;  // of the menu
    Dictionary<windowType, Shared<WindowController>> SpawnWindowList = New;
    Dictionary<windowType, Shared<WindowListData>> WindowList = New;
    Dictionary<int, OpenedWindowData> OpenedWindow = New;  // by depth
    int delayUpdateCountPressESC = 5;
    List<Ref<SkillSlotComponent>> skillSlotList;
    Ref<::ServerForcedStopGameWindow> ServerForcedStopGameWindow;
    Ref<::RewardMessage> RewardMessage;
    Ref<SceneObject> SideMenu;
    Ref<Label> BattleScoreText, RankingText;
    Shared<::BattleDefineRuleController> BattleDefineRuleController;
    Ref<::CameraEffectController> CameraEffectController;
    Ref<EnemyHpBarComponent> EnemyHpBar;  // to be copied
    Ref<KillCountController> KillCountBar;
    Ref<::BossSpawnComponent> BossSpawnComponent;
    Ref<SpriteSelecter> FilterImageList;  // colours the battle
    Ref<Element> TouchParents;            // where touches leave their effects
    Ref<SceneObject> DeemController;      // darkens all but what the guide speaks of
    List<Ref<SceneObject>> DeemMaskList;

    // ---- What stages change on the main screen
    Ref<SceneObject> UIDisableLoading;  // hidden while a stage is being loaded
    Ref<SceneObject> TopLine, BottomLine;
    Ref<SceneObject> ExitDungeonButton, ChatButton, RewardBoxSelected;
    Ref<SceneObject> autoButtonOn, autoButtonOff;
    Ref<SceneObject> PresetObject, PresetLockButton, OpenSkillEquipManyButton;
    Ref<SceneObject> DungeonTimer, DungeonRankPanel;
    Ref<Label> DungeonName, TimerText, DungeonCreatureCounter;
    Ref<SpriteSelecter> RankSelecter;
    Ref<BossHpBarController> BossHpBar;
    Ref<UIBattleDefineController> BattleDefineUI;
    Ref<UIMoonController> UIMoon;
    Ref<ChattingPanel> chattingPanel;
    EOpenSelectMessege EndBattleMessage = EOpenSelectMessege::None;

    /// Those that the scene has: `UIManager::ShowParts(false, &UIManager::ExitDungeonButton)`.
    template <class... Parts>
    static void ShowParts(bool shown, Ref<Parts> UIManager::*... parts) {
        if (const Ref<UIManager> ui = Instance) (ShowPart((*ui).*parts, shown), ...);
    }
    void ChangeTopLineState(bool on) { ShowParts(on, &UIManager::TopLine); }
    void PresetListChangeActive(bool on) { ShowParts(on, &UIManager::PresetObject); }
    void PresetLockButtonChangeActive(bool on) { ShowParts(on, &UIManager::PresetLockButton); }
    void EquipSkillManyButtonChangeActive(bool on) { ShowParts(on, &UIManager::OpenSkillEquipManyButton); }
    void UpdateNewBattleRank(GRankName pastRank, GRankName changedRank);
    void StartTextScaleControl(float seconds);
    void StartRankScaleControl(float seconds);
    void TransformLeftTop(bool ForceClose);
    void MustCloseSideMenu();

    void AddIBaseWindow(windowType type, const Ref<IBaseWindow>& window);
    void OpenWindow(windowType type, const Shared<IBaseWindowParameter>& parameter = nullptr);
    void OpenWindowAfterDelay(windowType type, const Shared<IBaseWindowParameter>& parameter, float delay);
    void OpenWindowFromGUI(std::string name);
    void OpenQuitWindow() { OpenWindow(windowType::AppQuit); }
    void CloseWindow(windowType type);
    /// Puts a closed window away: the windows that are often used stay, the others end.
    void CloseWindowFinal(windowType type);
    void RemoveWindowList(windowType type) { SpawnWindowList.remove(type); }
    void CloseTopDepthsWindow();
    void CloseAllWindow();
    /// Makes the windows that must be there from the start.
    void InitAllWindowInstance();

    bool IsWindowOpened(windowType type) const;
    bool CheckAnyWindowOpened() const { return !OpenedWindow.isEmpty(); }
    bool CheckWindowSpawned(windowType type) const { return SpawnWindowList.contains(type); }
    Ref<SceneObject> GetWindowObject(windowType type) const;

    // What the hero has grown up to.
    static bool CanEnterContents(int openLevel);
    static bool CanEnterGrowthDungeon();
    static bool CanEnterWorldBoss();
    static bool CanEnterJewelMine();

    static void SetUpBaseWindowTransform(Element& panel, innerWindowType side);
    static void WindowTransform(Element& panel, innerWindowType side, bool isOpen);

    void ServerConnectWait(bool isStart, bool mustActive);

    /// The auto button: on, and off again. What was chosen last is kept.
    void StartAuto();
    void GetWorldBossBestRecord();
    void CheckSaveDataForAutoButton();
    void UpdateExpUI();
    void UpdateRankingText(int64_t score);
    void SetUpSkillSlot(bool onStart);
    void UpdateSkillSlot();
    void UpdateCurrencyUI();
    void UpdateCampaignSweepButton();

    void UpdateEventButtonAtDailyReset();
    void UpdateNewUserBattlePass();
    void UpdateBenefitIcon();

protected:
    void onCreated() override;
    void onStarted() override { CheckSaveDataForAutoButton(); }
    void onFixedStep() override;

private:
    std::vector<windowType> _opening;  // whose OpenWindow is running; one that closes itself leaves

    static void ShowPart(const Ref<SceneObject>& part, bool shown);
    static void ShowPart(const Ref<Component>& part, bool shown);
    Routine Pulse(Ref<SceneObject> part, float seconds);

    void ReadyToPrefab();
    void ShowWindow(windowType type, const WindowListData& row,
                    const Shared<IBaseWindowParameter>& parameter);
    void WindowDataChangeForWindowDepth(windowType type, bool isClose, windowOpenType path);
    void CheckBlockPanel(bool isOpen);
    /// Loads the signs of damage numbers in the player's language.
    void SetUpDamageFontAsset();
    void SpawnIconEffect(windowType type, bool isOpen);
    void CheckBackKey();
    Routine OpenLater(windowType type, Shared<IBaseWindowParameter> parameter, float delay);
};
