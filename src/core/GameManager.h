#pragma once
#include "core/base/BigNumber.h"
#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "platform/Component.h"
#include "platform/Geometry.h"
#include "platform/RowTemplate.h"

class BattleCreature;
class BattleCreatureContainer;
enum class BoosterType : int32_t;
class ChainOpenWindowManager;
enum class ECurrncyType : int32_t;
class EffectSystem;
enum class GuildResultCode : int32_t;
enum class Language : int32_t;
class SceneViewer;
class SleepModeController;
class Source;
class Timer;
class WarningLineController;

/// The controller of the game scene: steps the battle, and keeps the running game in step with the app's
/// life and with the server.
class GameManager : public Component {
public:
    static constexpr bool StepsFirst = true;

    static inline Static<Ref<GameManager>> Instance;
    /// The battle runs only while it is set.
    static inline Static<bool> GameStart = false;
    static inline Static<Shared<Timer>> MainTimer;
    static Singleton<::BattleCreatureContainer>& BattleCreatureContainer;
    static inline Static<Ref<::EffectSystem>> EffectSystem;
    /// The player wants to see the effects of the own side's skills.
    static inline Static<bool> CanSpawnEffect = false;
    static inline Static<int> CurrentChapter = 0;
    static inline Static<int> CurrentDungeon = 0;
    static inline Static<bool> WaveEnd = false;
    static inline Static<bool> SleepMode = false;
    /// Idle milliseconds after which sleep mode starts.
    static inline Static<int64_t> SleepModeTimer = int64_t(600'000);
    static inline Static<bool> SleepModeImage = true;
    static inline Static<bool> OnBackGround = false;
    /// One dictionary with the backend connector's.
    static inline Static<Dictionary<ECurrncyType, BigNumber>> currency = New;
    static inline Static<bool> IsRemoveAds = false;
    static inline Static<int> NumberCalculateFactor = 10'000;
    static inline Static<int> NumberCalculateSplitCount = 4;
    static inline Static<std::string> PlayerName;
    static inline Static<std::string> PlayerUID = "None";
    static inline Static<bool> NotSettingNickName = false;
    static inline Static<int> BuildVersion = 0;
    static inline Static<int> PatchVersion = 0;
    static inline Static<bool> UseOperationPool = false;
    static inline Static<bool> UseBattleTryCatch = false;

    // Switches for developers.
    bool PlayerIsDummy = false;
    bool EnemyIsDummy = false;
    bool FriendIsDummy = false;
    bool NoCoolTime = false;

    Ref<Source> BGM;
    Ref<Source> VoiceAudioSource;
    Ref<::WarningLineController> WarningLineController;
    Ref<SceneViewer> SceneViewerView;
    Ref<SleepModeController> SleepModeWindow;
    Ref<SceneObject> SleepModeCamera;
    /// How long the way out of sleep mode has been held.
    float SleepTimer = 0;

    void describe(ComponentType& type);

    void AllowGameStart() { GameStart = true; }
    ::ChainOpenWindowManager& GetChainOpenInstance();
    static void UpdateCurrency();
    static bool GetCanSpawnEffect(const Ref<BattleCreature>& firedCreature);
    void StartAcheiveChecker();

    void AppPause();
    void AppReturn();
    static void GamePause(bool IsPause);
    /// Ends the program here and now.
    [[noreturn]] static void Quit();
    static void SendToAppStore();
    void OpenCommunity();

    /// Asks the server for the daily reset once so many milliseconds are over.
    void SetUpResetDaily(int64_t time);
    void FinishResetDatas();
    void SessionExpired();
    void ForcedSessionExpired();
    void CheckNotice();
    void CheckVersion();

    void ChangeBGM(const std::string& BGMCode);
    // From 0 to 100, as the options have them.
    void ChangeBGMSoundVolume(int value);
    void ChangeEffectSoundVolume(int value);
    void ChangeUISoundVolume(int value);
    void ChangeVoiceSoundVolume(int value);
    float GetCurrentEffectVolume();
    void ChangeDamageTextAlpha(int value);
    void ApplyGameOptionAtFirst();
    void ChangeLocalInGame(Language changeLocal);
    static Color ChangeColor(const std::string& name);

    void CheckAdsRemove();
    const std::string& GetAdsRemoveItemCode();
    /// True once a minute.
    bool CanRefreshRankCoolTime();
    /// Watches the active boosters of a kind until none is left.
    void StartBoosterTimeRoutine(BoosterType type);

protected:
    void onCreated() override;
    void onFixedStep() override;
    void onAppPaused(bool isPaused) override { isPaused ? AppPause() : AppReturn(); }
    void onAppFocus(bool hasFocus) override { hasFocus ? AppReturn() : AppPause(); }
    void onAppQuit() override;

private:
    void ReadCampaignPosition();
    void SetupSceneViewer();
    void ReadBattleSwitches();
    void BattleStep();
    static void FlushPendingRelease();

    void StartUpdateSessionKey();
    void CheckResetDatas();
    void LogDeviceMemory();
    void GetIdleTimeForSleepMode();
    void StartProcessAfterOneFrame();
    void GetStartGuildBattleStatus(GuildResultCode result);
    void OpenLobbyWindowsAtFirst();
    void StartBattleIdleVoice();
    void RankCoolTime() {}
    Routine WatchBoosters(BoosterType type);

    static constexpr int deltaTime = 40;
    static constexpr int transformDeltaTime = 20;
    int updateCount = 0;
    std::string AdsRemoveItemCode;
    RowTemplate<SceneViewer> SceneViewerPrefab;
    Shared<::ChainOpenWindowManager> _ChainOpenWindowManager;
};
