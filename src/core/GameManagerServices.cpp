// What keeps a running game in step with the app's life and with the server.
#include "boot/AdsHelper.h"
#include "boot/BackendConnect.h"
#include "boot/SleepModeController.h"
#include "core/ConstantDataContainer.h"
#include "core/DateTimeCalculater.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/ResourcesManager.h"
#include "core/Timer.h"
#include "net/ActionManager.h"
#include "net/EClientAction.h"
#include "net/ServerForcedStopGameWindow.h"
#include "net/Server_Https.h"
#include "platform/App.h"
#include "platform/Device.h"
#include "platform/Log.h"
#include "platform/Runtime.h"
#include "platform/Sound.h"
#include "player/BoosterData.h"
#include "player/BoosterDataContainer.h"
#include "player/UserBaseItemInventory.h"
#include "presentation/AudioComponentPool.h"
#include "presentation/CharacterVoiceManager.h"
#include "presentation/DamageText.h"
#include "quests/AttendanceDataContainer.h"
#include "social/GuildDataContainer.h"
#include "stage/LoadingSystem.h"
#include "stage/ReturnRewardWindow.h"
#include "ui/ChainOpenWindowManager.h"
#include "ui/GameOptionManager.h"
#include "ui/LocalizationTextManager.h"
#include "ui/OptionFunctionType.h"
#include "ui/UIManager.h"
#include "ui/windowType.h"

namespace {
constexpr const char* StorePage = "https://lanternfox.example/duskward/store";
// Callers compare with this exact level to tell silence. VolumeLevel's other results lie above
// -19, so none can be mistaken for it.
constexpr float Off = -80;

/// In decibels, from the options' 0 to 100. The lowest values are silence.
float VolumeLevel(int value) {
    // 3 gives -38.5 and so Off; 5 gives -37.5, halved to -18.75; 100 gives 10, halved to 5.
    const float level = blend(-40.0f, 10.0f, static_cast<float>(value) / 100);
    return level <= -38 ? Off : level * 0.5f;
}

// The row itself, not a copy: the reference holds only while the dictionary keeps that row.
const ConstantData& ConstantNamed(const char* key) {
    return *GameRoot::instance->ConstantDataDic.at(key);
}
}  // namespace

// The app's life.

void GameManager::AppPause() {
    // Leaving the app can be reported as a pause, as a lost focus and by the Android keys. The
    // flag lets the first report count and the others do nothing.
    if (!OnBackGround && BackendConnect::instance->CanSaveServer) OnBackGround = true;
}
void GameManager::AppReturn() {
    // Without an AppPause before it a return does nothing, so the requests below go out once for
    // each absence.
    if (!OnBackGround || !BackendConnect::instance->CanSaveServer) return;
    OnBackGround = false;
    DateTimeCalculater::UpdateTimeDifference();
    // Asks for the daily reset without delay, in place of a check that may still be pending.
    SetUpResetDaily(0);
    if (Device::hasNetwork()) ActionManager::instance->PlayAction_AliveSession();
}
void GameManager::onAppQuit() {
    Server_Https::instance->Send(EClientAction::Logout, New, true);
}
void GameManager::GamePause(bool IsPause) {
    Time::setScale(IsPause ? 0 : 1);
}
void GameManager::Quit() {
    App::endNow();
}

void GameManager::SendToAppStore() {
    App::openAddress(StorePage);
}
void GameManager::OpenCommunity() {
    // In the order of the addresses in the constant.
    static const std::vector<Language> languages = {
        Language::Korean,     Language::English,           Language::Thai,
        Language::Vietnamese, Language::ChineseSimplified, Language::ChineseTraditional,
        Language::Japanese};
    const Language language = LocalizationTextManager::instance->SelectCountry;
    auto place = std::find(languages.begin(), languages.end(), language);
    // A language without an address of its own gets the English one.
    if (place == languages.end()) place = std::find(languages.begin(), languages.end(), Language::English);
    App::openAddress("https://" +
                     ConstantNamed("ServerCommunity").StringListValue()[place - languages.begin()]);
}

// The daily reset.

void GameManager::SetUpResetDaily(int64_t time) {
    // Milliseconds rounded up to whole seconds, so the check does not come too early: 1500 waits 2
    // seconds.
    const float seconds = std::ceil(static_cast<float>(time) / 1000);
    // At most one check is pending, and the latest call sets its time. Otherwise the old one would
    // still ask the server as well.
    if (isCallPending(&GameManager::CheckResetDatas)) {
        cancelCall(&GameManager::CheckResetDatas);
        DebugLog::LogWarning("리셋 취소됨");
    }
    callLater(&GameManager::CheckResetDatas, seconds);
}
void GameManager::CheckResetDatas() {
    // FinishResetDatas takes this wait back, so it belongs after the server's answer.
    UIManager::Instance->ServerConnectWait(true, false);
    ActionManager::instance->PlayAction_Check_Reset();
}
void GameManager::FinishResetDatas() {
    UIManager::Instance->ServerConnectWait(false, false);
}

// The session and the server.

void GameManager::StartUpdateSessionKey() {
    BackendConnect::instance->UpdateSessionKey();
}
void GameManager::SessionExpired() {
    UIManager::Instance->ServerForcedStopGameWindow->OpenForcedStopWindow(EForcedStopType::ExpireSession);
    // Sleep mode would otherwise go on while the window is open.
    if (SleepMode) SleepModeWindow->SleepModeEnd();
    DebugLog::LogError("세션만료");
}
void GameManager::ForcedSessionExpired() {
    BackendConnect::instance->ForcedExpireSession();
}
void GameManager::CheckNotice() {
    if (BackendConnect::instance->CanSaveServer) Server_Https::instance->SendNoticeCheck();
}
void GameManager::CheckVersion() {
    if (BackendConnect::instance->CanSaveServer) Server_Https::instance->SendVersionCheck(false);
}
void GameManager::LogDeviceMemory() {
    // Made a float before the divisions, so the fraction is kept.
    CrashReports::log(toText(static_cast<float>(Device::usedMemory()) / 1024 / 1024));
}
// onCreated calls this after half a second, not after a single frame.
void GameManager::StartProcessAfterOneFrame() {
    GameRoot::instance->GuildManager->GetGuildDBData(
        [self = Ref<GameManager>(this)](GuildResultCode result) {
            if (self) self->GetStartGuildBattleStatus(result);
        },
        false);
}
// The result is not looked at: the guild battle's status is asked for even if reading the guild
// failed.
void GameManager::GetStartGuildBattleStatus(GuildResultCode) {
    GameRoot::instance->GuildManager->Get_GuildBattle_Status(nullptr, true);
}

// Sleep mode and the lobby.

void GameManager::GetIdleTimeForSleepMode() {
    if (SleepMode || Server_Https::instance->StopSendPacket) return;
    // Idle time alone is not enough: loading and the end of a wave hold sleep mode off. The limit
    // is ten minutes unless changed, and as the test runs every 5 seconds, sleep may begin a
    // little later.
    if (MainTimer->IdleTime > SleepModeTimer && !LoadingSystem::_StartLoading && !WaveEnd) {
        SleepModeWindow->GoToSleepMode();
    }
}
void GameManager::OpenLobbyWindowsAtFirst() {
    guarded("the first windows of the lobby", [this] {
        ChainOpenWindowManager& windows = GetChainOpenInstance();
        // The list is filled first, then loses the windows with nothing to show, and only then
        // starts to open. A removal after the start could come too late.
        windows.SetUpLobbyReturnWindowList(ELobbyReturnType::InitApp);
        // An absence shorter than the constant's minutes earns no reward window.
        if (ReturnRewardWindow::OffLineTime < readInt(ConstantNamed("OffLineRewardMinMinutes").Value)) {
            windows.RemoveWindow(windowType::ReturnReward);
        }
        if (!GameRoot::instance->AttendanceManager->CheckHasNewAttendance()) {
            windows.RemoveWindow(windowType::AttendanceWindow);
        }
        windows.StartOpenReturnLobbyWindows();
    });
}

// Sound and options.

void GameManager::StartBattleIdleVoice() {
    CharacterVoiceManager::Instance->StartBattleIdleVoice();
}

void GameManager::ChangeBGMSoundVolume(int value) {
    // Looks at the level from before this change, so it must stay ahead of setLevel. Music that
    // was silent starts again; if the new value is silence too, the stop below ends it at once.
    if (value >= -39 && mixer.level(SoundGroup::BGM) == Off) BGM->play();
    const float level = VolumeLevel(value);
    if (level == Off) BGM->stop();
    mixer.setLevel(SoundGroup::BGM, level);
}
void GameManager::ChangeEffectSoundVolume(int value) {
    const float level = VolumeLevel(value);
    // The pool may not exist yet; the mixer's level is set all the same.
    if (AudioComponentPool::Instance) AudioComponentPool::Instance->MuteEffect = level == Off;
    mixer.setLevel(SoundGroup::EffectSound, level);
}
void GameManager::ChangeUISoundVolume(int value) {
    const float level = VolumeLevel(value);
    if (AudioComponentPool::Instance) AudioComponentPool::Instance->MuteUI = level == Off;
    mixer.setLevel(SoundGroup::UISound, level);
}
void GameManager::ChangeVoiceSoundVolume(int value) {
    const float level = VolumeLevel(value);
    if (AudioComponentPool::Instance) CharacterVoiceManager::Instance->MuteVoice = level == Off;
    mixer.setLevel(SoundGroup::Voice, level);
}
float GameManager::GetCurrentEffectVolume() {
    return mixer.level(SoundGroup::EffectSound);
}

void GameManager::ChangeBGM(const std::string& BGMCode) {
    // Asking for the music that is already set must not start it from the beginning.
    if (BGM->clip && BGM->clip->name == BGMCode) return;
    BGM->clip = ResourcesManager::instance->LoadAudio("Sounds/" + BGMCode);
    BGM->play();
    const auto* volume = GameRoot::instance->userOptionSettingData.find(OptionFunctionType::ControlBGM);
    // With the option at 0 the new clip is set but stays stopped. ChangeBGMSoundVolume plays it
    // when the volume leaves silence.
    if (volume && volume->first() == 0) BGM->stop();
}

void GameManager::ChangeDamageTextAlpha(int value) {
    // The option makes the text fainter as it grows: 0 leaves it at 1, 50 gives 0.6 and 100 gives
    // 0.2, so it never vanishes within the options' range.
    DamageText::textAlpha = blend(1, 0.2f, static_cast<float>(value) / 100);
}
void GameManager::ApplyGameOptionAtFirst() {
    // Options without a stored entry are not applied here.
    for (const auto& [option, value] : GameRoot::instance->userOptionSettingData) {
        GameOptionManager::instance->ApplyOptionData(option);
    }
}
void GameManager::ChangeLocalInGame(Language changeLocal) {
    // When the language is not changed, nothing is read again. Otherwise the data comes first and
    // the reload of the texts after it.
    if (!LocalizationTextManager::instance->ChangeLocalCountry(changeLocal)) return;
    GameRoot::instance->ReadLocalData(false);
    LocalizationTextManager::instance->ReloadLocalText();
}

Color GameManager::ChangeColor(const std::string& name) {
    static const std::map<std::string, Color, std::less<>> colors = {
        {"Black", {0, 0, 0}},   {"Grey", {0.5f, 0.5f, 0.5f}},   {"White", {1, 1, 1}},
        {"Red", {1, 0, 0}},     {"Green", {0, 1, 0}},           {"Cyan", {0, 1, 1}},
        {"Magneta", {1, 0, 1}}, {"Yellow", {1, 0.92f, 0.016f}}, {"Blue", {0, 0, 1}}};
    const auto found = colors.find(name);
    // Names must match exactly, case included. An unknown one gives a colour with alpha 0, which
    // is invisible.
    return found == colors.end() ? Color{0, 0, 0, 0} : found->second;
}

// What the player owns for a time or for good.

void GameManager::CheckAdsRemove() {
    const int item = ConstantNamed("AdsRemoveItemIndex").IntValue();
    if (GameRoot::instance->userBaseItemDataDic.at(item)->Count <= 0) {
        AdsHelper::instance->StartAd();
    } else {
        // Nothing here sets it back to false, and being static it outlives the scene.
        IsRemoveAds = true;
    }
}
const std::string& GameManager::GetAdsRemoveItemCode() {
    // Looked up at the first request and then kept. The reference handed out points into this
    // component and lasts no longer than it.
    if (AdsRemoveItemCode.empty()) {
        const int item = ConstantNamed("AdsRemoveItemIndex").IntValue();
        AdsRemoveItemCode = GameRoot::instance->userBaseItemDataDic.at(item)->ItemKey;
    }
    return AdsRemoveItemCode;
}

bool GameManager::CanRefreshRankCoolTime() {
    // The pending call is itself the lock: RankCoolTime does nothing when it comes, but while it
    // waits the answer is false. A true answer uses up the minute, so ask only when about to
    // refresh.
    if (isCallPending(&GameManager::RankCoolTime)) return false;
    callLater(&GameManager::RankCoolTime, 60);
    return true;
}

void GameManager::StartBoosterTimeRoutine(BoosterType type) {
    startRoutine(WatchBoosters(type));
}
Routine GameManager::WatchBoosters(BoosterType type) {
    const Shared<BoosterDataContainer> boosters = GameRoot::instance->BoosterManager;
    while (true) {
        // Fetched again in each round, so boosters that were added during the wait are seen.
        const List<int> active = boosters->BoosterTypeDataDic.at(type);
        // The wait is the shortest remaining time, at most an hour: 500 and 7200 left give 500,
        // and 7200 alone gives 3600.
        int wait = 3600;
        List<int> expired = New;
        for (const int item : active) {
            BoosterData& booster = *boosters->BoosterDataDic.at(item);
            if (booster.IsActive()) {
                wait = std::min(wait, booster.RemainExpireTime());
            } else {
                expired.add(item);
            }
        }
        // Done after the loop above, as ending a booster may change the list being walked.
        for (const int item : expired) boosters->InActiveBooster(item);
        // With no booster of this kind left the routine ends; a later one needs a new
        // StartBoosterTimeRoutine.
        if (active.isEmpty()) co_return;
        co_await WaitReal(static_cast<float>(wait));
    }
}
