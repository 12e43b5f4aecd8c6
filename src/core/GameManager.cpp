/*
 * Sets up the game scene and steps its battle. onCreated prepares the shared objects, reads the
 * player's position and the battle switches, and schedules the delayed and repeated calls. One of
 * these, AllowGameStart, sets the flag without which onFixedStep runs no battle. From then on
 * onFixedStep calls BattleStep, which moves the creatures at each call but does the rest of the
 * battle's work at every second one.
 */
#include "core/GameManager.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "boot/BackendConnect.h"
#include "boot/NewPlayer.h"
#include "boot/SleepModeController.h"
#include "core/ConstantDataContainer.h"
#include "core/GameRoot.h"
#include "core/Timer.h"
#include "core/base/Text.h"
#include "platform/App.h"
#include "platform/Input.h"
#include "platform/Log.h"
#include "platform/Runtime.h"
#include "platform/Screen.h"
#include "platform/Sound.h"
#include "player/BoosterDataContainer.h"
#include "player/CharData.h"
#include "player/RewardManager.h"
#include "presentation/CharacterVoiceManager.h"
#include "presentation/EffectSystem.h"
#include "presentation/WarningLineController.h"
#include "quests/AchieveRequire.h"
#include "quests/EventDataContainer.h"
#include "quests/GuideQuestContainer.h"
#include "shop/BattlePassManager.h"
#include "skill/operations/OperationQueue.h"
#include "stage/CampaignDungeonManager.h"
#include "ui/ChainOpenWindowManager.h"
#include "ui/SceneViewer.h"

COMPONENT(GameManager);

// A reference to the container's own singleton, so both names reach the same object.
Singleton<BattleCreatureContainer>& GameManager::BattleCreatureContainer =
    ::BattleCreatureContainer::instance;

void GameManager::describe(ComponentType& type) {
    type.REFERENCES(BGM, VoiceAudioSource, SceneViewerPrefab, SleepModeWindow, SleepModeCamera);
}

void GameManager::onCreated() {
    GameRoot& root = *GameRoot::instance;
    // Has to come first, since the lines below read the player's data.
    if (!root.userCharacterDataDic) startAsNewPlayer();  // nobody logged in
    Instance = this;
    // The flag is static and may still be set from an earlier scene; the battle must wait for
    // AllowGameStart below.
    GameStart = false;
    Screen::keepAwake();
    MainTimer = make<Timer>();
    EffectSystem = object().get<::EffectSystem>();
    UpdateCurrency();
    // Twelve hours, in seconds.
    callEvery(&GameManager::StartUpdateSessionKey, 43'200, 43'200);
    WarningLineController = object().get<::WarningLineController>();
    root.GuideQuestManager->UpdateOnData();
    BattlePassManager::Instance->CheckNewBattlePassData();
    ReadCampaignPosition();
    CheckAdsRemove();
    root.EventManager->CheckNeedDefaultUserData();
    root.BoosterManager->ActiveTotalBooster();
    SetupSceneViewer();
    ReadBattleSwitches();

    callLater(&GameManager::StartProcessAfterOneFrame, 0.5f);
    callEvery(&GameManager::GetIdleTimeForSleepMode, 0, 5);
    // Of the delayed starts this is the earliest: the battle may run after 0.1 seconds, the guild
    // data is asked for after 0.5 and the lobby's windows open after 3.
    callLater(&GameManager::AllowGameStart, 0.1f);
    callLater(&GameManager::OpenLobbyWindowsAtFirst, 3);
    StartAcheiveChecker();
    callEvery(&GameManager::CheckNotice, 1, 300);
    callEvery(&GameManager::LogDeviceMemory, 2, 3600);
    CharacterVoiceManager::Instance->InitManager();
    callEvery(&GameManager::StartBattleIdleVoice, 7, 7);
    callEvery(&GameManager::CheckVersion, 60, 300);
}

void GameManager::UpdateCurrency() {
    currency = BackendConnect::instance->userCurrencyDic;
}

void GameManager::ReadCampaignPosition() {
    const auto parts = split(GameRoot::instance->GetCharDataValue(CharData::LastCampaign), "|");
    // "3|12" stands for chapter 3, dungeon 12. A text with fewer than two parts leaves both
    // numbers as they were.
    if (parts.size() < 2) return;
    const bool isKept = BackendConnect::instance->CanSaveServer;
    // When nothing can be saved on the server, the stored position is passed over and play begins
    // at chapter 1, dungeon 1.
    CurrentChapter = isKept ? readInt(parts[0]) : 1;
    CurrentDungeon = isKept ? readInt(parts[1]) : 1;
}

void GameManager::SetupSceneViewer() {
    SceneViewerView = &SceneViewerPrefab.copy(&Runtime::get().top());
    SceneObject& stage = SceneViewerView->object();
    stage.keepAcrossScenes();
    stage.tag = "DontDestroyOnLoad";
    stage.setPosition({-1000, -1000, 0});  // where no other camera looks
    stage.setScale(1);
}

void GameManager::ReadBattleSwitches() {
    const auto& constants = GameRoot::instance->ConstantDataDic;
    // What is not TRUE, in whatever case, switches the option off. The bonus below falls back to 1
    // when it cannot be read.
    UseOperationPool = equalsIgnoringCase(constants.at("UseOperationPool")->Value, "TRUE");
    UseBattleTryCatch = equalsIgnoringCase(constants.at("UseBattleTryCatch")->Value, "TRUE");
    RewardManager::SwordMarkBonus = parseFloat(constants.at("BonusSwordMark")->Value).value_or(1);
}

void GameManager::StartAcheiveChecker() {
    using enum AchieveRequireType;
    for (const auto type : {SkillItem, WeaponItem, Character, ChapterClear}) {
        AchieveRequire::Instance->CheckAchieveCondition(type, true, false);
    }
    AchieveRequire::Instance->CheckAchieveCondition(Friend, true, true);
}

void GameManager::onFixedStep() {
    if (GameStart) {
        if (UseBattleTryCatch) {
            guarded("the battle step", [this] { BattleStep(); });
        } else {
            BattleStep();
        }
        CharacterVoiceManager::Instance->UpdateVoice();
    }
    if (App::platform() == Platform::Android) {
        // Going down counts, not being held: the press pauses, and the next step that sees no new
        // press while OnBackGround is set counts as the return.
        if (Input::wentDown(Key::Home) || Input::wentDown(Key::Menu)) {
            AppPause();
        } else if (OnBackGround) {
            AppReturn();
        }
    }
    // GetIdleTimeForSleepMode compares this time with its limit, so any input puts sleep mode off.
    if (Input::anyWentDown()) MainTimer->IdleTime = 0;
}

// A step that fails is tried again with the next one, since the count stays.
void GameManager::BattleStep() {
    // The count goes between 0 and 1. At 0 a call only raises it; at 1 the battle advances by 40
    // and the count returns to 0. The creatures move by 20 at both calls, so two moves cover one
    // advance.
    if (updateCount > 0) {
        const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
        MainTimer->Advance(deltaTime);
        if (stage->CurrentBattleType == BattleType::Campaign) MainTimer->AdvanceCampaign(deltaTime);
        BattleCreatureContainer->UpdateCreature(deltaTime);
        stage->UpdateRespawnTimer(deltaTime);
        // Operations are released after the creatures and the respawn timer have had their turn in
        // this step.
        FlushPendingRelease();
        updateCount = 0;
    } else {
        ++updateCount;
    }
    BattleCreatureContainer->UpdateCreatureTransform(transformDeltaTime);
}

void GameManager::FlushPendingRelease() {
    if (OperationQueue::pendingReleaseList->isEmpty()) return;
    // The list is copied and emptied before the releases, so an operation that is added during one
    // of them stays for the next flush and does not disturb the loop.
    const auto finished = OperationQueue::pendingReleaseList->copy();
    OperationQueue::pendingReleaseList->clear();
    for (const auto& operation : finished) {
        if (operation) OperationQueue::ReleaseOperationInfo(operation);
    }
}

bool GameManager::GetCanSpawnEffect(const Ref<BattleCreature>& firedCreature) {
    // Only team 1 is held back by the switch. While it is off the creature is read, so there must
    // be one.
    return CanSpawnEffect || firedCreature->TeamType != 1;
}

::ChainOpenWindowManager& GameManager::GetChainOpenInstance() {
    // Made at the first request and kept as long as this component.
    if (!_ChainOpenWindowManager) _ChainOpenWindowManager = New;
    return *_ChainOpenWindowManager;
}
