#include "core/GameManager.h"

#include "battle/BattleCreatureContainer.h"
#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"
#include "ui/ChainOpenWindowManager.h"

COMPONENT(GameManager);

Static<Shared<BattleCreatureContainer>> GameManager::BattleCreatureContainer = New;

void GameManager::describe(ComponentType&) {}
::ChainOpenWindowManager& GameManager::GetChainOpenInstance() {
    if (!_ChainOpenWindowManager) _ChainOpenWindowManager = New;
    return *_ChainOpenWindowManager;
}
const std::string& GameManager::GetAdsRemoveItemCode() {
    return AdsRemoveItemCode;
}

void GameManager::UpdateCurrency() {
    NOT_BUILT("GameManager::UpdateCurrency");
}
bool GameManager::GetCanSpawnEffect(const Ref<BattleCreature>&) {
    NOT_BUILT("GameManager::GetCanSpawnEffect");
    return false;
}
void GameManager::StartAcheiveChecker() {
    NOT_BUILT("GameManager::StartAcheiveChecker");
}
void GameManager::AppPause() {
    NOT_BUILT("GameManager::AppPause");
}
void GameManager::AppReturn() {
    NOT_BUILT("GameManager::AppReturn");
}
void GameManager::GamePause(bool) {
    NOT_BUILT("GameManager::GamePause");
}
void GameManager::Quit() {
    NOT_BUILT("GameManager::Quit");
}
void GameManager::RestartAppForAOS() {
    NOT_BUILT("GameManager::RestartAppForAOS");
}
void GameManager::SendToAppStore() {
    NOT_BUILT("GameManager::SendToAppStore");
}
void GameManager::OpenCommunity() {
    NOT_BUILT("GameManager::OpenCommunity");
}
void GameManager::SetUpResetDaily(int64_t) {
    NOT_BUILT("GameManager::SetUpResetDaily");
}
void GameManager::FinishResetDatas() {
    NOT_BUILT("GameManager::FinishResetDatas");
}
void GameManager::SessionExpired() {
    NOT_BUILT("GameManager::SessionExpired");
}
void GameManager::ForcedSessionExpired() {
    NOT_BUILT("GameManager::ForcedSessionExpired");
}
void GameManager::StartUpdateSessionKey() {
    NOT_BUILT("GameManager::StartUpdateSessionKey");
}
void GameManager::CheckNotice() {
    NOT_BUILT("GameManager::CheckNotice");
}
void GameManager::CheckVersion() {
    NOT_BUILT("GameManager::CheckVersion");
}
void GameManager::ChangeBGM(const std::string&) {
    NOT_BUILT("GameManager::ChangeBGM");
}
void GameManager::ChangeBGMSoundVolume(int) {
    NOT_BUILT("GameManager::ChangeBGMSoundVolume");
}
void GameManager::ChangeEffectSoundVolume(int) {
    NOT_BUILT("GameManager::ChangeEffectSoundVolume");
}
void GameManager::ChangeUISoundVolume(int) {
    NOT_BUILT("GameManager::ChangeUISoundVolume");
}
void GameManager::ChangeVoiceSoundVolume(int) {
    NOT_BUILT("GameManager::ChangeVoiceSoundVolume");
}
float GameManager::GetCurrentEffectVolume() {
    NOT_BUILT("GameManager::GetCurrentEffectVolume");
    return 0;
}
void GameManager::ChangeDamageTextAlpha(int) {
    NOT_BUILT("GameManager::ChangeDamageTextAlpha");
}
void GameManager::ApplyGameOptionAtFirst() {
    NOT_BUILT("GameManager::ApplyGameOptionAtFirst");
}
void GameManager::ChangeLocalInGame(Language) {
    NOT_BUILT("GameManager::ChangeLocalInGame");
}
Color GameManager::ChangeColor(const std::string&) {
    NOT_BUILT("GameManager::ChangeColor");
    return {};
}
void GameManager::CheckAdsRemove() {
    NOT_BUILT("GameManager::CheckAdsRemove");
}
bool GameManager::CanRefreshRankCoolTime() {
    NOT_BUILT("GameManager::CanRefreshRankCoolTime");
    return false;
}
void GameManager::StartBoosterTimeRoutine(BoosterType) {
    NOT_BUILT("GameManager::StartBoosterTimeRoutine");
}
void GameManager::onStarted() {
    NOT_BUILT("GameManager::onStarted");
}
void GameManager::onFixedStep() {
    NOT_BUILT("GameManager::onFixedStep");
}
void GameManager::onAppPaused(bool) {
    NOT_BUILT("GameManager::onAppPaused");
}
void GameManager::onAppFocus(bool) {
    NOT_BUILT("GameManager::onAppFocus");
}
void GameManager::onAppQuit() {
    NOT_BUILT("GameManager::onAppQuit");
}
void GameManager::BattleStep() {
    NOT_BUILT("GameManager::BattleStep");
}
void GameManager::FlushPendingRelease() {
    NOT_BUILT("GameManager::FlushPendingRelease");
}
void GameManager::SetupSceneViewer() {
    NOT_BUILT("GameManager::SetupSceneViewer");
}
void GameManager::ReadBattleSwitches() {
    NOT_BUILT("GameManager::ReadBattleSwitches");
}
void GameManager::ReadCampaignPosition() {
    NOT_BUILT("GameManager::ReadCampaignPosition");
}
void GameManager::CheckResetDatas() {
    NOT_BUILT("GameManager::CheckResetDatas");
}
void GameManager::LogDeviceMemory() {
    NOT_BUILT("GameManager::LogDeviceMemory");
}
void GameManager::GetIdleTimeForSleepMode() {
    NOT_BUILT("GameManager::GetIdleTimeForSleepMode");
}
void GameManager::StartProcessAfterOneFrame() {
    NOT_BUILT("GameManager::StartProcessAfterOneFrame");
}
void GameManager::GetStartGuildBattleStatus(GuildResultCode) {
    NOT_BUILT("GameManager::GetStartGuildBattleStatus");
}
void GameManager::OpenLobbyWindowsAtFirst() {
    NOT_BUILT("GameManager::OpenLobbyWindowsAtFirst");
}
void GameManager::StartBattleIdleVoice() {
    NOT_BUILT("GameManager::StartBattleIdleVoice");
}
Routine GameManager::WatchBoosters(BoosterType) {
    NOT_BUILT("GameManager::WatchBoosters");
    co_return;
}
