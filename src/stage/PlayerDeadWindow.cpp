/*
 * Tells the player what the death costs, counts down and then loads the present dungeon again.
 * YesButton starts that load, and CloseWindow calls it too, so closing the window also leads back
 * into the dungeon.
 */
#include "stage/PlayerDeadWindow.h"

#include "battle/Player.h"
#include "core/GameManager.h"
#include "platform/Label.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "presentation/AudioComponentPool.h"
#include "presentation/CameraEffectController.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/LoadingSystem.h"
#include "ui/LocalizationTextManager.h"
#include "ui/UIHelper.h"
#include "ui/UIManager.h"

COMPONENT(PlayerDeadWindow);

void PlayerDeadWindow::describe(ComponentType& type) {
    BaseWindow::describe(type);
    type.REFERENCES(DescText, TimerText);
    type.FIELDS(EndTimer);
}

void PlayerDeadWindow::OpenWindow(const Shared<IBaseWindowParameter>&) {
    AudioComponentPool::PlayUISound("Sounds/DeadWindow");
    // Rounded up to whole minutes: 60 s give 1, 61 s give 2.
    const int minutes = (Player::DeadPenaltySeconds + 59) / 60;
    // The ratio is what remains, in thousandths: 900 gives (1000 - 900) / 10 = 10 percent lost.
    const int lost = (1000 - Player::GetDeadPenaltyRatio()) / 10;
    LocalizationTextManager::instance->SetUpParameterOnLocalKey(
        DescText, List<std::string>{toText(minutes), toText(lost)});
    UIHelper::ShowSecondsLeft(TimerText, EndTimer);
}

void PlayerDeadWindow::onFixedStep() {
    UIHelper::ShowSecondsLeft(TimerText, EndTimer - CurrentTime);
    CurrentTime += Time::frame();
    if (CurrentTime >= EndTimer) CloseWindowGUI();
}

void PlayerDeadWindow::CloseWindow() {
    YesButton();
    const Ref<UIManager> ui = UIManager::Instance;
    if (ui->CameraEffectController) ui->CameraEffectController->EndFade();
    BaseWindow::CloseWindow();
}
void PlayerDeadWindow::YesButton() {
    // The clock is cleared here and not in OpenWindow, so the next showing relies on this call.
    CurrentTime = 0;
    // When CloseWindow follows a press of the button, the second request is ignored while the
    // first is still loading.
    CampaignDungeonManager::Instance->LoadingSystem->StartLoadingAndSetDungeon(
        GameManager::CurrentChapter, GameManager::CurrentDungeon, false, false);
}
