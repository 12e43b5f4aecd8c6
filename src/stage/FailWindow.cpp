/*
 * Counts down after a lost battle and leads either out of the dungeon or back into it. The
 * buttons, the timer and a close from elsewhere all end in Choose, which acts on the first
 * decision alone and passes it on by battle type. Trial, story and friend battles go through the
 * LoadingSystem from here, the others through their own managers. OpenWindow must run for each
 * showing, since it clears the clock and the choice.
 */
#include "stage/FailWindow.h"

#include "battle/BossHpBarController.h"
#include "battle/Player.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "dungeons/JewelMineDataContainer.h"
#include "dungeons/LabDungeonDataContainer.h"
#include "dungeons/StarTowerDataContainer.h"
#include "platform/Label.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "social/GuildBattleManager.h"
#include "stage/BattleDefineRuleController.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/ChapterOrdealDataConatiner.h"
#include "stage/GrowthDungeonManager.h"
#include "stage/KillCountController.h"
#include "stage/LoadingSystem.h"
#include "stage/PresetWindow.h"
#include "ui/UIHelper.h"
#include "ui/UIManager.h"

COMPONENT(FailWindow);

void FailWindow::describe(ComponentType& type) {
    BaseWindow::describe(type);
    type.REFERENCES(timer);
    type.OPERATIONS(ExitBattle, Retry);
}

void FailWindow::OpenWindow(const Shared<IBaseWindowParameter>& Param) {
    BaseWindow::OpenWindow(Param);
    curTime = 0;
    hasChosen = false;
    UIHelper::ShowSecondsLeft(timer, durationTime);
}

void FailWindow::onFixedStep() {
    curTime += Time::frame();
    UIHelper::ShowSecondsLeft(timer, durationTime - curTime);
    if (curTime <= durationTime) return;
    ExitBattle();
    // Starts the count anew, so that a further step before the window is gone doesn't leave a
    // second time.
    curTime = 0;
}

void FailWindow::ExitBattle() {
    Choose(false);
    CloseWindowGUI();
}
void FailWindow::Retry() {
    // The choice comes before the closing: CloseWindow chooses to leave if nothing has been
    // chosen, so the other order could turn a retry into an exit.
    Choose(true);
    CloseWindowGUI();
}
void FailWindow::CloseWindow() {
    Choose(false);  // closed by something else: nobody stays in a lost dungeon
    BaseWindow::CloseWindow();
}

void FailWindow::Choose(bool retry) {
    if (hasChosen) return;
    // Set before the managers are called, so that closing this window from within such a call
    // can't choose again.
    hasChosen = true;
    GameRoot& root = *GameRoot::instance;
    GrowthDungeonManager& growth = *GrowthDungeonManager::Instance;
    using enum BattleType;
    switch (CampaignDungeonManager::Instance->CurrentBattleType) {
        case Trial:
        case Story:
        case GetFriend:
            return retry ? RestartStage() : DungeonExitBasic();
        case Growth:
            return retry ? growth.RetryGrowthDungeon() : growth.ExitGrowthDungeon();
        case GoldDungeon:
            // The gold dungeon has a retry of its own but shares the exit of the growth dungeons.
            return retry ? growth.RetryGoldDungeon() : growth.ExitGrowthDungeon();
        case StarTower:
            return retry ? root.StarTowerManager->RetryStartTower() : root.StarTowerManager->ExitStarTower();
        case Cave:
            return retry ? GuildBattleManager::Instance->CheckRetryTime()
                         : GuildBattleManager::Instance->ExitCave();
        case ChapterOrdeal:
            return retry ? root.ChapterOrdealManager->RetryChapterOrdeal()
                         : root.ChapterOrdealManager->ExitChapterOrdeal_ToPastDungeon();
        case JewelMine:
            return retry ? root.JewelMineManager->RetryJewelMineDungeon()
                         : root.JewelMineManager->ExitJewelMineDungeon();
        case Lab:
            return retry ? root.LabDungeonManager->RetryLab() : root.LabDungeonManager->ExitLabDungeon();
        // Other battle types have nothing to restart or leave here; the window just closes.
        default:
            return;
    }
}

void FailWindow::RestartStage() {
    // Loads the present stage afresh. The request is ignored if a stage is already being loaded.
    CampaignDungeonManager::Instance->LoadingSystem->StartLoadingAndSetDungeon(
        GameManager::CurrentChapter, GameManager::CurrentDungeon, false, false);
}
void FailWindow::DungeonExitBasic() {
    CampaignDungeonManager& stage = **CampaignDungeonManager::Instance;
    // Done on the way out only; RestartStage leaves the preset alone.
    if (stage.CurrentBattleType == BattleType::Trial && Player::moonGrade > Player::MoonGrade::HalfMoon) {
        PresetWindow::ResetOldPreset();
    }
    UIManager& ui = **UIManager::Instance;
    if (ui.KillCountBar) ui.KillCountBar->EndGlobalKillCount();
    ui.BattleDefineRuleController->ResetController();
    ui.ShowParts(false, &UIManager::BossHpBar, &UIManager::DungeonTimer, &UIManager::ExitDungeonButton);
    ui.ChangeTopLineState(true);
    // Goes back to the stage kept in the _Before indexes. An index of 0 there would be read by the
    // LoadingSystem as the present one.
    stage.LoadingSystem->StartLoadingAndSetDungeon(stage._BeforeChapterIndex, stage._BeforeDungeonIndex,
                                                   false, false);
}
