// How battles end, by their modes, and how the player leaves a dungeon.
#include "battle/BossHpBarController.h"
#include "battle/BreakTimeEffectController.h"
#include "battle/Player.h"
#include "boot/BackendConnect.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "dungeons/AbyssManager.h"
#include "dungeons/JewelMineDataContainer.h"
#include "dungeons/JewelMineResultWindow.h"
#include "dungeons/LabDungeonClearWindow.h"
#include "dungeons/LabDungeonDataContainer.h"
#include "dungeons/RaidManager.h"
#include "dungeons/StarTowerClearWindow.h"
#include "dungeons/StarTowerDataContainer.h"
#include "dungeons/WorldBossManager.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/GetFriendWindow.h"
#include "growth/character/UIMoonController.h"
#include "net/ActionManager.h"
#include "net/ChattingPanel.h"
#include "net/EClientAction.h"
#include "platform/Device.h"
#include "platform/SceneObject.h"
#include "player/BaseItemDataContainer.h"
#include "player/CharData.h"
#include "player/ClearDungeonDataContainer.h"
#include "player/RewardManager.h"
#include "player/RewardReasonType.h"
#include "presentation/AudioComponentPool.h"
#include "presentation/CameraEffectController.h"
#include "presentation/GuideChattingManager.h"
#include "quests/AchieveDataContainer.h"
#include "quests/AchieveRequire.h"
#include "quests/GuideConditionType.h"
#include "quests/GuideQuestContainer.h"
#include "social/CaveClearWindow.h"
#include "social/GuildBattleManager.h"
#include "social/GuildDataContainer.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/ChapterOrdealClearWindow.h"
#include "stage/ChapterOrdealDataConatiner.h"
#include "stage/GoldDungeonResultWindow.h"
#include "stage/GrowthDungeonManager.h"
#include "stage/KillCountController.h"
#include "stage/LoadingSystem.h"
#include "stage/MoonTrialDataContainer.h"
#include "stage/StoryDungeonClearWindow.h"
#include "stage/TrialResultWindow.h"
#include "ui/CenterMessage.h"
#include "ui/LocalizationTextManager.h"
#include "ui/SelectPanelWindow.h"
#include "ui/UIManager.h"

using enum BattleType;
using Rewards = CampaignDungeonManager::Rewards;

namespace {
constexpr int RaidKey = 2;  // the item

// The screen must exist by now, since nothing here checks for it. Code that may run without one
// tests UIManager::Instance itself, as LoseCampaign does.
UIManager& screen() {
    return **UIManager::Instance;
}
ActionManager& actions() {
    return *ActionManager::instance;
}
// Decides in the end of several modes whether the result goes to the server first or is shown at
// once without its data.
bool isOnline() {
    return BackendConnect::instance->CanSaveServer;
}

/// The window, now open; none when it has no template yet.
template <class Window>
Ref<Window> opened(windowType type) {
    // The window has to be opened before it is looked up, and the caller must test the result
    // before filling it.
    screen().OpenWindow(type);
    const Ref<SceneObject> object = screen().GetWindowObject(type);
    return object ? object->get<Window>() : nullptr;
}
template <class... Args>
auto answerTo(void (CampaignDungeonManager::*handler)(Args...)) {
    // The stage is looked up when the answer arrives, not captured when the request is sent. An
    // answer that comes after the manager has gone is dropped.
    return [handler](Args... args) {
        const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
        if (stage) (*stage.*handler)(args...);
    };
}

/// Its kills stay as they are from now on.
int stopKillCount() {
    // Without a counter the result is 0. Once stopped, the counter can be asked again, so the
    // number sent to a service and the number shown later agree.
    const Ref<KillCountController> counter = screen().KillCountBar;
    if (!counter) return 0;
    counter->StopUpdate();
    return counter->GetNowGlobalKillCount();
}
void showMessage(const char* key, float seconds) {
    CenterMessage::Open(LocalizationTextManager::instance->GetStringWithLocalKey(key), seconds);
}

// Pairs a mode with the window that shows its success. MoveBeforeDungeon ends these modes as lost
// unless that window is open, and IsResultShown reads the same list, so a mode added here changes
// both.
constexpr std::pair<BattleType, windowType> ResultWindows[] = {
    {Trial, windowType::trialResult},
    {Abyss, windowType::AbyssClear},
    {Raid, windowType::RaidClear},
    {StarTower, windowType::StarTowerClearWindow},
    {Cave, windowType::CaveClearWindow},
    {Story, windowType::StoryDungeonClearWindow},
    {GetFriend, windowType::GetFriendWindow},
    {ChapterOrdeal, windowType::ChapterOrdealClearWindow},
    {Lab, windowType::LabDungeonClearWindow},
    {EventBoss, windowType::EventBossResultWindow}};
}  // namespace

// ---- The end

void CampaignDungeonManager::EndCampaign(BattleType battleType, bool PlayerDie) {
    // This test comes before the flag is set, so a call made while no battle runs does not block
    // the end of the next one.
    if (CurrentBattleType == None) return DebugLog::LogWarning("CurrentBattleType Is None");
    // Death, victory and leaving can each ask for the end, and only the first request counts.
    // MoveBeforeDungeon clears the flag when no result window has appeared.
    if (_isEnded) return;
    _isEnded = true;
    // None as the argument stands for the mode being played; another value overrides it.
    const BattleType mode = battleType == None ? CurrentBattleType : battleType;
    if (mode == Lab) GameManager::WaveEnd = true;
    CheckExitDungeonWindow(mode);
    // The break effect is switched off only when EndMode returns true. The world and guild bosses
    // played offline return false, and so does a companion battle won without gaining a companion.
    if (!EndMode(mode, PlayerDie)) return;
    if (const Ref<BreakTimeEffectController> effect = BreakTimeEffectController::Instance)
        effect->ActiveOff();
}

// Closes a pending question about leaving, so that it cannot be answered over the result. The
// first three modes keep it open, and so do the world and guild bosses while offline. Other
// questions in the same window stay, because only one marked isDungeonExit is closed.
void CampaignDungeonManager::CheckExitDungeonWindow(BattleType mode) {
    if (mode == Campaign || mode == EventBossOld || mode == FriendDungeon) return;
    if ((mode == WorldBoss || mode == GuildBoss) && !isOnline()) return;
    const Ref<SelectPanelWindow> question = SelectPanelWindow::Instance;
    if (question && question->isDungeonExit) question->CloseWindowGUI();
}

/// False: the break of a boss goes on being shown.
bool CampaignDungeonManager::EndMode(BattleType mode, bool PlayerDie) {
    switch (mode) {
        case Campaign:
            // A victory loads the same chapter and dungeon again, so the campaign repeats its
            // stage until something else moves the player.
            PlayerDie ? LoseCampaign() : Load(_ChapterIndex, _DungeonIndex);
            return true;
        case Trial:
            PlayerDie ? LoseTrial() : ClearTrial();
            return true;
        case WorldBoss:
            // Offline there is no ranking to wait for, so the result opens at once. Online only
            // the score is sent here: the window opens from the overload of GetWorldBossResult
            // that takes the entries, or from EndBattleRefused.
            if (!isOnline()) {
                GetWorldBossResult();
                return false;
            }
            actions().PlayAction_EndBattle_WorldBoss(
                _ChapterIndex, _DungeonIndex, WorldBossManager::Instance->TotalScore.toText(),
                WorldBossManager::Instance->WorldBossData->ScorePerDamageRatio);
            screen().ServerConnectWait(true, false);
            return true;
        case Abyss:
            EndAbyss(PlayerDie);
            return true;
        case Growth:
            // Victory and death end alike here. The rank is brought up to date before the window
            // opens, and the mode's flag is dropped last.
            GrowthDungeonManager::Instance->UpdateRankSprite();
            SaveEndBattleData();
            screen().OpenWindow(windowType::GrowthDungeonResult);
            GrowthDungeonManager::Instance->InGrowthDungeon = false;
            return true;
        case Raid:
            GameManager::WaveEnd = true;
            PlayerDie ? LoseRaid() : ClearRaidWave();
            return true;
        case Cave:
            EndCave(PlayerDie);
            return true;
        case Story:
            // A loss is reported as well, and FailWindow opens only when the answer comes back
            // with isClear still false.
            PlayerDie ? EndBattleStoryDungeon(_ChapterIndex, _DungeonIndex, false,
                                              answerTo(&CampaignDungeonManager::EndStoryDungeonBattleResult))
                      : ClearStory();
            return true;
        case GetFriend:
            return PlayerDie ? LoseFriend() : ClearFriend();
        case GuildBoss:
            return EndGuildBoss();
        case StarTower:
        case GoldDungeon:
        case ChapterOrdeal:
        case JewelMine:
        case Lab:
            // The service takes success where this method takes death, hence the negation. A
            // player who dies is reported as isClear = false.
            ReportToService(mode, !PlayerDie);
            return true;
        case EventBoss:
            EndEventBoss();
            return true;
        default:
            // Modes without a case, such as EventBossOld and FriendDungeon, show and report
            // nothing here, but returning true still switches off the break effect.
            return true;
    }
}

void CampaignDungeonManager::Load(int chapter, int dungeon, bool hasChapterMessage) {
    LoadingSystem->StartLoadingAndSetDungeon(chapter, dungeon, hasChapterMessage, false);
}
void CampaignDungeonManager::SaveEndBattleData() {
    // Adds one finished battle for the stage held by GameManager, not for _ChapterIndex and
    // _DungeonIndex. Most modes call it only on success, or once their answer has arrived.
    GameRoot::instance->AchieveManager->SaveAchieveData(AchieveType::EndBattle, GameManager::CurrentChapter,
                                                        GameManager::CurrentDungeon, 1, "", "");
}

// ---- The campaign

void CampaignDungeonManager::LoseCampaign() {
    // The penalty is applied before the fade and the window. The fade is optional, so a missing
    // screen or camera controller skips it without stopping the rest.
    Player::Instance->ApplyCampaignDeadPenalty();
    const Ref<UIManager> ui = UIManager::Instance;
    if (ui && ui->CameraEffectController) ui->CameraEffectController->StartFade(false, 3);
    callLater(&CampaignDungeonManager::OpenPlayerDeadWindow, 0);
}
void CampaignDungeonManager::OpenPlayerDeadWindow() {
    screen().OpenWindow(windowType::PlayerDeadWindow);
}

// ---- Moon trials

void CampaignDungeonManager::SetTrialStage() {
    UIManager& ui = screen();
    ui.TransformLeftTop(true);
    ui.ShowParts(true, &UIManager::ExitDungeonButton);
    const int chapter = GameManager::CurrentChapter, dungeon = GameManager::CurrentDungeon;
    constexpr int LastChapter = 7;
    // Remembers where the player came from and where to go after the trial, before GameManager is
    // pointed at the trial itself. From chapter 3, dungeon 5 the next stage is chapter 4, dungeon
    // 1; from chapter 7, dungeon 5 it stays 7 and 5, as there is no later chapter.
    _BeforeChapterIndex = chapter;
    _BeforeDungeonIndex = dungeon;
    _NextChapterIndex = std::min(chapter + 1, LastChapter);
    _NextDungeonIndex = chapter == LastChapter ? dungeon : 1;

    // The trial is chosen by the name of the present moon grade. Without a row, or with an index
    // of 0 or less, the exit button is hidden again and no stage is loaded.
    const auto* row = GameRoot::instance->MoonTrialDataContainer.find(nameOf(*Player::moonGrade));
    if (!row || (*row)->ChapterIndex <= 0 || (*row)->DungeonIndex <= 0) {
        return ui.ShowParts(false, &UIManager::ExitDungeonButton);
    }
    GameManager::CurrentChapter = (*row)->ChapterIndex;
    GameManager::CurrentDungeon = (*row)->DungeonIndex;
    if (ui.chattingPanel && ui.chattingPanel->GetPanelActiveSelf()) ui.chattingPanel->SwitchPanel();
    Load((*row)->ChapterIndex, (*row)->DungeonIndex);
    // LoseTrial clears this flag at once. After a victory it stays set until ExitTrial.
    IsInTrial = true;
}

// Opens the failure window without waiting for the server, then reports the loss. The skip button
// is hidden so that the chat offers no way forward behind the window.
void CampaignDungeonManager::LoseTrial() {
    screen().OpenWindow(windowType::FailWindow);
    const Ref<GuideChattingManager> chat = GuideChattingManager::Instance;
    if (chat && chat->SkipButton) chat->SkipButton->setActive(false);
    IsInTrial = false;
    actions().PlayAction_EndBattle_ChapterBoss(_ChapterIndex, _DungeonIndex, false);
}

// Reports the victory and records the cleared stage first, then raises the grade and starts the
// closing chat and the moon's animation. The result window comes last, 13 seconds later, and
// ExitTrial finally moves the player on.
void CampaignDungeonManager::ClearTrial() {
    UIManager& ui = screen();
    ui.ShowParts(false, &UIManager::ExitDungeonButton);
    actions().PlayAction_EndBattle_ChapterBoss(_ChapterIndex, _DungeonIndex, true);
    GameRoot::instance->ClearDungeonManager->CheckAndApplyClearDungeonList(_ChapterIndex, _DungeonIndex);
    // From DBMoon upwards the grade stays as it is, so it cannot be raised past that value here.
    if (Player::moonGrade < Player::MoonGrade::DBMoon) RaiseMoonGrade();
    // Only the first dungeon of a chapter leaves the review message for the end of the battle and
    // sends the event.
    if (_DungeonIndex == 1) {
        ui.EndBattleMessage = EOpenSelectMessege::OpenAppReview;
        Attribution::send("EventTest_ClearChapter");
    }
    if (const Ref<GuideChattingManager> chat = GuideChattingManager::Instance) chat->AddDungeonEndChatting();
    ui.ShowParts(false, &UIManager::BottomLine);
    if (ui.UIMoon) ui.UIMoon->StartUpgradeMoon();
    callLater(&CampaignDungeonManager::OpenTrialResultWindow, 13);
}
void CampaignDungeonManager::RaiseMoonGrade() {
    AudioComponentPool::PlayUISound("Sounds/TrialBossDead");
    // The new grade must be stored first: the character data and the guide quest below both read
    // it back. A grade numbered 2 becomes 3, and the text saved is "3".
    Player::moonGrade = static_cast<Player::MoonGrade>(numberOf(*Player::moonGrade) + 1);
    // The cutscene state lasts beyond this method, and ExitTrial ends it.
    Player::Instance->InCutScene = true;
    GameRoot& root = *GameRoot::instance;
    root.SetCharDataValue(CharData::Grade, toText(numberOf(*Player::moonGrade)));
    AchieveRequire::Instance->CheckAchieveCondition(AchieveRequireType::Character, true, false);
    // Grades that give no points skip the item call altogether.
    if (const int points = Player::GetMoonBlessGradePoint(); points != 0) {
        BaseItemDataContainer::AddAndSubItem(BaseItemDataContainer::ItemCodeToIndex("MoonBlessPoint"), points,
                                             false, RewardReasonType::PlayerLevelUp);
    }
    root.GuideQuestManager->CheckGuideComplete(GuideConditionType::MoonGrade, nameOf(*Player::moonGrade),
                                               false);
}
void CampaignDungeonManager::OpenTrialResultWindow() {
    // Once RaiseMoonGrade has run, the trial just won belongs to the grade below. Raised from 2 to
    // 3, the row is looked up under the name of grade 2.
    const auto passed = static_cast<Player::MoonGrade>(numberOf(*Player::moonGrade) - 1);
    const auto* row = GameRoot::instance->MoonTrialDataContainer.find(nameOf(passed));
    const auto window = opened<TrialResultWindow>(windowType::trialResult);
    if (window && row) window->SetTrialResultWindow(*row);
}

// Restores the screen and the player's state before loading the stage that SetTrialStage chose, so
// SetTrialStage must have run first. The chapter message is asked for only while the grade is
// below FullMoon.
void CampaignDungeonManager::ExitTrial() {
    UIManager& ui = screen();
    ui.ShowParts(false, &UIManager::ExitDungeonButton, &UIManager::BossHpBar);
    ui.ChangeTopLineState(true);
    IsInTrial = false;
    Player::Instance->InCutScene = false;
    actions().PlayAction_MoveChapter(_NextChapterIndex, _NextDungeonIndex);
    Load(_NextChapterIndex, _NextDungeonIndex, Player::moonGrade < Player::MoonGrade::FullMoon);
}

// ---- Modes whose services report their ends

void CampaignDungeonManager::ReportToService(BattleType mode, bool isClear) {
    // Online, the service gets the result and calls the matching handler later through answerTo.
    // Offline, that handler runs at once with no time and no rewards, so both paths end in the
    // same code. Death matters only to the tower, the lab and the ordeal; the other two modes are
    // measured by their kills.
    GameRoot& root = *GameRoot::instance;
    const int chapter = _ChapterIndex, dungeon = _DungeonIndex;
    if (mode != ChapterOrdeal) screen().ShowParts(false, &UIManager::ExitDungeonButton);
    if (mode == StarTower) {
        if (!isOnline()) return EndStarTowerBattleResult(isClear, 0, New, New);
        root.StarTowerManager->EndStarTower(chapter, dungeon, isClear,
                                            answerTo(&CampaignDungeonManager::EndStarTowerBattleResult));
    } else if (mode == Lab) {
        if (!isOnline()) return EndLabBattleResult(isClear, 0, New, New);
        root.LabDungeonManager->EndLabDungeon(chapter, dungeon, isClear,
                                              answerTo(&CampaignDungeonManager::EndLabBattleResult));
    } else if (mode == ChapterOrdeal) {
        // A result of 0 is what EndChapterOrdealResult takes as accepted, so a victory offline
        // still opens its window.
        if (!isOnline()) return EndChapterOrdealResult(isClear, 0, New);
        root.ChapterOrdealManager->EndChapterOrdeal(
            chapter, dungeon, isClear, answerTo(&CampaignDungeonManager::EndChapterOrdealResult));
    } else if (mode == JewelMine) {
        // The count is stopped before the request goes out, so kills made while waiting for the
        // answer change neither the report nor the result.
        const int kills = stopKillCount();
        if (!isOnline()) return EndJewelMineResult(New);
        root.JewelMineManager->EndJewelMineBattle(chapter, dungeon, kills,
                                                  answerTo(&CampaignDungeonManager::EndJewelMineResult));
    } else {
        // EndMode sends five modes here, which leaves only the gold dungeon for this branch.
        const int kills = stopKillCount();
        if (!isOnline()) return EndGoldDungeonBattleResult("0", "0");
        GrowthDungeonManager::Instance->EndGoldDungeon(
            kills, Player::BattleScore, answerTo(&CampaignDungeonManager::EndGoldDungeonBattleResult));
    }
}

// A failed run ends at FailWindow: it adds no finished battle and leaves the timer on screen. The
// failure may come from the player or from the service, since both reach the same flag.
void CampaignDungeonManager::EndStarTowerBattleResult(bool res, float clearTime, const Rewards& rewards,
                                                      const Rewards& firstClearRewards) {
    if (!res) return screen().OpenWindow(windowType::FailWindow);
    SaveEndBattleData();
    const auto window = opened<StarTowerClearWindow>(windowType::StarTowerClearWindow);
    if (window) window->SetUpAndGiveRewards(clearTime, rewards, firstClearRewards);
    screen().ShowParts(false, &UIManager::DungeonTimer);
}
// Follows the same path as the star tower, with its own window. The offline call passes the
// player's own result, the online call the answer of the service.
void CampaignDungeonManager::EndLabBattleResult(bool res, float clearTime, const Rewards& rewards,
                                                const Rewards& firstClearRewards) {
    if (!res) return screen().OpenWindow(windowType::FailWindow);
    SaveEndBattleData();
    const auto window = opened<LabDungeonClearWindow>(windowType::LabDungeonClearWindow);
    if (window) window->SetUpAndGiveRewards(clearTime, rewards, firstClearRewards);
    screen().ShowParts(false, &UIManager::DungeonTimer);
}
void CampaignDungeonManager::EndGoldDungeonBattleResult(const std::string& gold, const std::string& exp) {
    SaveEndBattleData();
    const auto window = opened<GoldDungeonResultWindow>(windowType::GoldDungeonResultWindow);
    // The counter was already stopped in ReportToService, so this second call reads the same
    // number that was sent.
    if (window) window->SetResultWindowData(gold, exp, stopKillCount());
    screen().ShowParts(false, &UIManager::DungeonTimer);
}
void CampaignDungeonManager::EndChapterOrdealResult(bool clear, int res, const Rewards& rewards) {
    ChapterOrdealDataConatiner& ordeals = *GameRoot::instance->ChapterOrdealManager;
    // A loss is settled before the result code is read, so it opens FailWindow whatever the code
    // says. For a victory, any code but 0 sends the player back to the earlier dungeon without a
    // result window.
    if (!clear) return screen().OpenWindow(windowType::FailWindow);
    if (res != 0) return ordeals.ExitChapterOrdeal_ToPastDungeon();
    // The remembered ordeal is forgotten only after an accepted victory; a loss or a refusal
    // leaves both indices as they were.
    ordeals.EnterClearChpaterIndex = -1;
    ordeals.EnterClearDungeonIndex = -1;
    SaveEndBattleData();
    const auto window = opened<ChapterOrdealClearWindow>(windowType::ChapterOrdealClearWindow);
    if (window) window->SetResultWindowData(rewards);
    screen().ShowParts(false, &UIManager::DungeonTimer);
}
// Takes no success flag, because the mine has no failure of its own: dying and clearing both lead
// here, and offline the rewards are empty.
void CampaignDungeonManager::EndJewelMineResult(const Rewards& rewards) {
    SaveEndBattleData();
    const auto window = opened<JewelMineResultWindow>(windowType::JewelMineResultWindow);
    if (window) window->SetUpAndGiveRewards(rewards);
    screen().ShowParts(false, &UIManager::DungeonTimer);
}
// Puts the hint off for 1.5 seconds; ShowOrdealHint then keeps it on screen for 4.
void CampaignDungeonManager::SetGuideMessageDelay() {
    callLater(&CampaignDungeonManager::ShowOrdealHint, 1.5f);
}
void CampaignDungeonManager::ShowOrdealHint() {
    CenterMessage::Open(LocalizationTextManager::instance->GetStringWithLocalKey("ORDEAL_DESC"), 4, true,
                        CenterMessage::MessagePositionType::Chapter);
}

// ---- The abyss and raids

void CampaignDungeonManager::EndAbyss(bool isLost) {
    // Both outcomes hide the exit button and drop the mode's flag, but only a victory counts as a
    // finished battle and hides the timer. Nothing is sent to the server from here.
    UIManager& ui = screen();
    if (isLost) {
        ui.OpenWindow(windowType::AbyssFail);
    } else {
        ui.OpenWindow(windowType::AbyssClear);
        SaveEndBattleData();
        ui.ShowParts(false, &UIManager::DungeonTimer);
    }
    ui.ShowParts(false, &UIManager::ExitDungeonButton);
    AbyssManager::Instance->InAbyss = false;
}

// Reports the wave as lost with no keys and a multiplier of 1. No callback is stored, so the
// window opens at once and a refusal of this report opens nothing more.
void CampaignDungeonManager::LoseRaid() {
    RaidManager& raids = *RaidManager::Instance;
    actions().PlayAction_EndWave_Raid(raids.RaidData->ChapterIndex, raids.RaidData->DungeonIndex, false,
                                      raids.CurrentWave, raids.MakeOptionLog(), 0, 1);
    screen().OpenWindow(windowType::RaidFail);
}

void CampaignDungeonManager::ClearRaidWave() {
    RaidManager& raids = *RaidManager::Instance;
    Shared<RaidData> wave = raids.GetNextRaidData();
    // Falls back to the raid's current row when there is no next one or its index is 0, so there
    // is a row to report either way.
    if (!wave || wave->Index == 0) wave = raids.RaidData;
    const auto report = [&](int64_t keys, int multiply) {
        actions().PlayAction_EndWave_Raid(wave->ChapterIndex, wave->DungeonIndex, true, raids.CurrentWave,
                                          raids.MakeOptionLog(), keys, multiply);
    };
    // Another wave follows, so this one is reported with no keys and a multiplier of 1, and the
    // raid goes on without a result window. A next index that the table lacks is logged instead.
    if (const int next = wave->NextWaveRaidIndex; next != 0) {
        report(0, 1);
        if (GameRoot::instance->RaidDataContainer.contains(next)) return raids.GoNextWave();
        return DebugLog::LogError("레이드데이터 없다" + toText(next));
    }
    // The last wave waits for the server. The callback is stored before the report goes out, so
    // that the answer finds it in GetRaidLastWaveCallback; EndBattleRefused drops it instead.
    _GetRaidLastWaveCallback = [this](const std::string&) {
        SaveEndBattleData();
        screen().OpenWindow(windowType::RaidClear);
    };
    screen().ServerConnectWait(true, false);
    // Sends the number of keys held and, in boost mode, the boost as multiplier: with a BoostCount
    // of 3 that is 3, otherwise 1.
    report(BaseItemDataContainer::GetItemCount(RaidKey), raids.IsBoostMode ? raids.BoostCount : 1);
}
void CampaignDungeonManager::GetRaidLastWaveCallback(const std::string& data) {
    // The callback is taken out before it runs, so a repeated answer finds nothing and is ignored,
    // as is one that comes after a refusal.
    const auto handler = std::exchange(_GetRaidLastWaveCallback, nullptr);
    if (!handler) return;
    screen().ServerConnectWait(false, false);
    handler(data);
}

// ---- Guilds

void CampaignDungeonManager::EndCave(bool isLost) {
    // A loss is reported without a callback and shown at once. While another cave follows, the
    // battle goes on and nothing is reported. The last cave opens its window only when the answer
    // arrives; a missing battle manager counts as the last cave too.
    GuildDataContainer& guild = *GameRoot::instance->GuildManager;
    if (isLost) {
        guild.EndBattleGuildCave(_ChapterIndex, _DungeonIndex, false, nullptr);
        screen().OpenWindow(windowType::FailWindow);
    } else if (const Ref<GuildBattleManager> cave = GuildBattleManager::Instance;
               cave && cave->GetNextCaveData()) {
        cave->GoNextWave();
    } else {
        guild.EndBattleGuildCave(_ChapterIndex, _DungeonIndex, true,
                                 answerTo(&CampaignDungeonManager::OpenCaveClearWindow));
    }
}
// Runs as the answer to the report of the last cave, so the finished battle is not counted before
// the guild service has replied.
void CampaignDungeonManager::OpenCaveClearWindow(const Rewards& rewards, const Rewards& firstClearRewards) {
    SaveEndBattleData();
    const auto window = opened<CaveClearWindow>(windowType::CaveClearWindow);
    if (window) window->SetUpAndGiveRewards(rewards, firstClearRewards);
    screen().ShowParts(false, &UIManager::DungeonTimer);
}

bool CampaignDungeonManager::EndGuildBoss() {
    // Offline the result steps start directly, as if the report had been accepted, and false keeps
    // the break effect on.
    if (!isOnline()) {
        GetGuildRankBattleResult(0);
        return false;
    }
    const GuildBattleManager& battle = **GuildBattleManager::Instance;
    // The type of boss decides what is ranked: the damage total for a Damage boss, the kills for
    // the others. Twelve kills are sent as "12".
    const bool isByDamage = battle.RankBattleData->BossType == EGuildBossType::Damage;
    GameRoot::instance->GuildManager->EndBattleGuildBattle(
        _ChapterIndex, _DungeonIndex, isByDamage ? battle.TotalScore.toText() : toText(battle.KillCount),
        answerTo(&CampaignDungeonManager::GetGuildRankBattleResult));
    return true;
}
void CampaignDungeonManager::GetGuildRankBattleResult(int res) {
    // An error skips fetching the guild's status but still leads to the result window, so the
    // player is not left without a way on.
    if (res != 0) return EndUpdateRankAndOpenResult({}, false);
    GameRoot::instance->GuildManager->Get_GuildBattle_Status(
        answerTo(&CampaignDungeonManager::EndUpdateRankAndOpenResult), true);
}
// The code and the flag are ignored on purpose of the flow: a failed status request ends the
// battle just as a good one does.
void CampaignDungeonManager::EndUpdateRankAndOpenResult(GuildResultCode, bool) {
    GuildBattleManager::Instance->InRankBattle = false;
    OpenScoreWindow(windowType::GuildRankBattleResultWindow);
    screen().ShowParts(false, &UIManager::DungeonTimer, &UIManager::ExitDungeonButton, &UIManager::BossHpBar);
}

// ---- World and event bosses

void CampaignDungeonManager::OpenScoreWindow(windowType type) {
    // The window receives the stage the player came from, chapter first and dungeon second. The
    // order matters because both travel as plain integers.
    const auto parameter = make<IBaseWindowParameter>();
    parameter->ParameterInt = {_BeforeChapterIndex, _BeforeDungeonIndex};
    screen().OpenWindow(type, parameter);
}
// Needs no data from the server, so it serves the offline end and a refusal as well as the
// overload below.
void CampaignDungeonManager::GetWorldBossResult() {
    WorldBossManager::Instance->InWorldBoss = false;
    WorldBossManager::Instance->UpdateRankSprite();
    OpenScoreWindow(windowType::worldBossResult);
    screen().ShowParts(false, &UIManager::DungeonRankPanel, &UIManager::DungeonTimer,
                       &UIManager::ExitDungeonButton, &UIManager::BossHpBar);
}
void CampaignDungeonManager::GetWorldBossResult(const List<Shared<LeaderboardEntry>>& entry) {
    SaveEndBattleData();
    screen().ServerConnectWait(false, false);
    // The entries must be handed over before the window opens, which the call below does. A
    // finished battle is counted only on this path, not offline or after a refusal.
    WorldBossManager::Instance->MyLeaderBoardResult(entry, true);
    GetWorldBossResult();
}

void CampaignDungeonManager::EndEventBoss() {
    const WorldBossManager& bosses = *WorldBossManager::Instance;
    // Reading the kills also stops their counter; a boss scored by damage leaves the counter
    // running.
    const std::string score =
        bosses.EventBossData->IsKillCount ? toText(stopKillCount()) : bosses.TotalScore.toText();
    actions().PlayAction_EndBattle_EventBoss(_ChapterIndex, _DungeonIndex, score);
    // The waiting screen stays until OpenEventBossResultWindow or EndBattleRefused lifts it.
    screen().ServerConnectWait(true, false);
}
void CampaignDungeonManager::OpenEventBossResultWindow(const std::string& data) {
    const auto parts = split(data, ";");
    // The answer holds the high score and the rank. "1500;12" gives "1500" and 12, while "1500;x"
    // keeps the score but has rank -1. With fewer than two parts, as in the empty text passed
    // after a refusal, the score is "0" and the rank -1.
    const bool isWhole = parts.size() >= 2;
    SaveEndBattleData();
    WorldBossManager& bosses = *WorldBossManager::Instance;
    bosses.CurrentHighScoreEvent = isWhole ? parts[0] : "0";
    bosses.CurrentEventRanking = isWhole ? parseInt(parts[1]).value_or(-1) : -1;
    screen().ServerConnectWait(false, false);
    OpenScoreWindow(windowType::EventBossResultWindow);
}

// ---- Stories

void CampaignDungeonManager::ClearStory() {
    screen().ShowParts(false, &UIManager::ExitDungeonButton);
    const Ref<GuideChattingManager> chat = GuideChattingManager::Instance;
    // The chat returns how long its closing lines take. With no chat, or nothing to say, the
    // result follows at once; otherwise the bottom line is hidden for that time and
    // OpenEndStoryResultWindow brings it back.
    const float seconds = chat ? chat->AddDungeonEndChatting() : 0;
    if (seconds == 0) return OpenEndStoryResultWindow();
    screen().ShowParts(false, &UIManager::BottomLine);
    callLater(&CampaignDungeonManager::OpenEndStoryResultWindow, seconds);
}
void CampaignDungeonManager::OpenEndStoryResultWindow() {
    screen().ShowParts(true, &UIManager::BottomLine);
    EndBattleStoryDungeon(_ChapterIndex, _DungeonIndex, true,
                          answerTo(&CampaignDungeonManager::EndStoryDungeonBattleResult));
}
void CampaignDungeonManager::EndBattleStoryDungeon(int chapter, int dungeon, bool isClear,
                                                   std::function<void(bool, const Rewards&)> callBack) {
    screen().ServerConnectWait(true, false);
    // Stored before the request is sent, so the answer finds it. Whether the battle was won is
    // remembered from the call, not read from the answer. The rewards are the second part of the
    // answer; when it is missing or empty, the list is empty.
    _EndBattleStoryDungeonCallback = [isClear, callBack](const std::string& data) {
        const auto parts = split(data, ";");
        const bool isRewarded = parts.size() >= 2 && !parts[1].empty();
        callBack(isClear, isRewarded ? RewardManager::MakeRewardsUsingCallBackData(parts[1]) : Rewards(New));
    };
    actions().PlayAction_EndBattle_StoryDungeon(chapter, dungeon, isClear);
}
void CampaignDungeonManager::GetEndBattleStoryCallback(const std::string& data) {
    // Emptied before use, like the raid's callback, so one report is answered once. The wait is
    // lifted only when a handler was pending.
    const auto handler = std::exchange(_EndBattleStoryDungeonCallback, nullptr);
    if (!handler) return;
    screen().ServerConnectWait(false, false);
    handler(data);
}
// The flag is the one given to EndBattleStoryDungeon, so a reported loss arrives here as false and
// opens the failure window.
void CampaignDungeonManager::EndStoryDungeonBattleResult(bool res, const Rewards& rewards) {
    if (!res) return screen().OpenWindow(windowType::FailWindow);
    SaveEndBattleData();
    const auto window = opened<StoryDungeonClearWindow>(windowType::StoryDungeonClearWindow);
    if (window) window->SetUpAndGiveRewards(rewards);
}

// ---- Companions

bool CampaignDungeonManager::LoseFriend() {
    // The loss is reported and shown without waiting for an answer. LoseFriend returns true, so
    // EndCampaign switches off the break effect.
    actions().PlayAction_EndBattle_GetFriend(_ChapterIndex, _DungeonIndex, false, -1, -1, "None", -1, -1);
    screen().OpenWindow(windowType::FailWindow);
    return true;
}
bool CampaignDungeonManager::ClearFriend() {
    screen().ShowParts(false, &UIManager::ExitDungeonButton);
    FriendCreatureContainer& companions = *GameRoot::instance->FriendCreatureManager;
    // The companion must be gained before the result window looks it up by chapter and dungeon. If
    // that fails, the player sees a message and the failure window instead.
    if (!companions.GetNewCreature(_ChapterIndex, _DungeonIndex)) {
        showMessage("END_BATTLE_FAIL_GETFREIEND", 1.5f);
        screen().OpenWindow(windowType::FailWindow);  // the way out
        return false;
    }
    OpenGetFriendResultWindow();
    companions.SpawnWaitFriend();
    return true;
}
void CampaignDungeonManager::OpenGetFriendResultWindow() {
    const auto window = opened<GetFriendWindow>(windowType::GetFriendWindow);
    const int companion = GameRoot::instance->FriendCreatureManager->GetFriendIndexUsingChapterDungeon(
        _ChapterIndex, _DungeonIndex);
    // The lookup gives -1 when the stage has no companion. The window is already open by then, so
    // it has to be closed again after the message.
    if (companion != -1) {
        if (window) window->SetResultWindowData(companion);
        return;
    }
    showMessage("END_BATTLE_FAIL_GETFREIEND", 1.5f);
    if (window) window->CloseWindowGUI();
}

// ---- What the server refuses

void CampaignDungeonManager::EndBattleRefused(EClientAction action) {
    // The wait is lifted for any refused action, since no answer will do it. The two ranked bosses
    // still show their results, without data from the server.
    screen().ServerConnectWait(false, false);
    if (action == EClientAction::EndBattle_WorldBoss) {
        GetWorldBossResult();
    } else if (action == EClientAction::EndBattle_EventBoss) {
        OpenEventBossResultWindow("");
    } else if (action == EClientAction::EndBattle_StoryDungeon && _EndBattleStoryDungeonCallback) {
        // Dropping the callback makes a late answer harmless, because its receiver returns when
        // none is stored. Without a pending callback nothing opens: a lost raid, for one, has
        // already shown its window.
        _EndBattleStoryDungeonCallback = nullptr;
        screen().OpenWindow(windowType::FailWindow);
    } else if (action == EClientAction::EndWave_Raid && _GetRaidLastWaveCallback) {
        _GetRaidLastWaveCallback = nullptr;
        screen().OpenWindow(windowType::RaidFail);
    }
}

// ---- Leaving

void CampaignDungeonManager::ExitInstanceDungeon() {
    // The campaign has no exit to ask about. Elsewhere the question only passes MoveBeforeDungeon
    // on as its answer, and the battle runs on until then.
    if (CurrentBattleType == Campaign) return;
    const auto question = opened<SelectPanelWindow>(windowType::SelectWindow);
    if (!question) return;
    question->SetSelectWindow(SelectWindowType::TwoButton,
                              answerTo(&CampaignDungeonManager::MoveBeforeDungeon), false,
                              "SELECTWINDOW_DUNGEON_EXIT", "SELECT_WINDOW_NAME", "SELECT_TWO_YES",
                              "SELECT_TWO_NO", nullptr, false, false, true);
}

void CampaignDungeonManager::MoveBeforeDungeon() {
    if (CurrentBattleType == Campaign) return;  // the player has answered too late
    GameManager::WaveEnd = true;
    // A battle that has ended without showing how must not lock the player in.
    if (!IsResultShown()) _isEnded = false;
    switch (CurrentBattleType) {
        case WorldBoss:
        case GuildBoss:
            // Leaving a ranked boss keeps the score reached so far, so the battle ends in the
            // normal way and not as a death.
            return EndCampaign(CurrentBattleType, false);
        case Growth:
        case GoldDungeon:
        case JewelMine:
            // These modes bypass EndCampaign: leaving opens the failure window and reports a plain
            // exit, and no result handler is run.
            screen().OpenWindow(windowType::FailWindow);
            actions().PlayAction_EndBattle_ExitDefault(GameManager::CurrentChapter,
                                                       GameManager::CurrentDungeon);
            return;
        default:
            for (const auto& [mode, window] : ResultWindows) {
                // Leaving counts as dying, except when the mode's success window is already open.
                // A mode that is not in the list is left without an end.
                if (mode == CurrentBattleType && !screen().IsWindowOpened(window)) EndCampaign(mode, true);
            }
    }
}
// One open window from either list is enough, whichever mode it belongs to. The local list adds
// the failures and the ranked scores, which ResultWindows does not hold.
bool CampaignDungeonManager::IsResultShown() const {
    constexpr windowType Others[] = {windowType::FailWindow,      windowType::PlayerDeadWindow,
                                     windowType::AbyssFail,       windowType::RaidFail,
                                     windowType::worldBossResult, windowType::GuildRankBattleResultWindow};
    const auto isOpen = [](windowType type) { return screen().IsWindowOpened(type); };
    return std::any_of(std::begin(Others), std::end(Others), isOpen) ||
           std::any_of(std::begin(ResultWindows), std::end(ResultWindows),
                       [&](const auto& each) { return isOpen(each.second); });
}
