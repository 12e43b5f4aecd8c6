/*
 * Shows a cleared story dungeon, pays its rewards and sends the player on. OpenWindow restarts the
 * countdown and clears hasChosen; SetUpAndGiveRewards notes which dungeon was cleared, and the
 * next-dungeon check relies on that. A button, the countdown or an outside close then picks the
 * way out, and hasChosen lets only the first of them start loading.
 */
#include "stage/StoryDungeonClearWindow.h"

#include "battle/BossHpBarController.h"
#include "core/GameRoot.h"
#include "dungeons/RaidManager.h"
#include "platform/Button.h"
#include "platform/Label.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "player/ClearDungeonDataContainer.h"
#include "player/RewardManager.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/LoadingSystem.h"
#include "ui/ItemComponent.h"
#include "ui/LocalizationTextManager.h"
#include "ui/UIHelper.h"
#include "ui/UIManager.h"

COMPONENT(StoryDungeonClearWindow);

void StoryDungeonClearWindow::describe(ComponentType& type) {
    BaseWindow::describe(type);
    type.REFERENCES(timer, retryTimer, ClearDungeonText, ItemComponent, NextDungeonButton);
    type.OPERATIONS(ExitStoryDungeon, GoNextStoryDungeon);
}
void StoryDungeonClearWindow::onCreated() {
    BaseWindow::onCreated();
    // Gives other code a way to reach the window without a search.
    instance = this;
}

void StoryDungeonClearWindow::OpenWindow(const Shared<IBaseWindowParameter>& Param) {
    BaseWindow::OpenWindow(Param);
    curTime = 0;
    hasChosen = false;
    // Shown at once, so that the labels don't keep the last countdown until the next step.
    ShowTime();
}

void StoryDungeonClearWindow::SetUpAndGiveRewards(const List<Shared<RewardResult>>& rewards) {
    const CampaignDungeonManager& stage = **CampaignDungeonManager::Instance;
    // Noted now, as GoNextStoryDungeon later counts on from these numbers.
    chapter = stage._ChapterIndex;
    dungeon = stage._DungeonIndex;
    LocalizationTextManager& texts = *LocalizationTextManager::instance;
    texts.SetUpTextWithParameter(
        ClearDungeonText, "STORYDUNGEON_CLEARDUNGEON",
        texts.GetStringWithLocalKey("DUNGEON_NAME_" + toText(chapter) + "_" + toText(dungeon)));

    RewardManager::GiveReward(rewards, RewardReasonType::None, nullptr, nullptr, true);
    for (const auto& reward : rewards) {
        ItemComponent.copy().SetUpItemIconComponent(*reward, false, true);
    }
    const bool isRepeating = RaidManager::Instance->RepeatBattle;
    // Only one of the two labels is visible, though ShowTime writes the same seconds to both.
    retryTimer->object().setActive(isRepeating);
    timer->object().setActive(!isRepeating);
    NextDungeonButton->interactable = HasNextStoryDungeon();
    GameRoot::instance->ClearDungeonManager->CheckAndApplyClearDungeonList(chapter, dungeon);
}

void StoryDungeonClearWindow::onFixedStep() {
    curTime += Time::frame();
    ShowTime();
    // The time must pass durationTime, so exactly 6 seconds still waits for another step.
    if (curTime <= durationTime) return;
    ExitStoryDungeon();
    // Back to zero, or each step while the window closes would ask to exit again.
    curTime = 0;
}

void StoryDungeonClearWindow::ShowTime() {
    for (const auto& label : {timer, retryTimer}) UIHelper::ShowSecondsLeft(label, durationTime - curTime);
}

// The next dungeon is the following number in the same chapter: after (2, 3) it looks for (2, 4).
// A missing entry, or one whose BattleType is not "Story", means there is none.
bool StoryDungeonClearWindow::HasNextStoryDungeon() const {
    const auto* next = GameRoot::instance->CampaignDungeonDataContainer.find(std::pair(chapter, dungeon + 1));
    return next && (*next)->BattleType == "Story";
}

void StoryDungeonClearWindow::ExitStoryDungeon() {
    LeaveToCampaign();
    // hasChosen is set by now, so a CloseWindow that follows from this does not load a second
    // time.
    CloseWindowGUI();
}
void StoryDungeonClearWindow::CloseWindow() {
    LeaveToCampaign();  // closed by something else: nobody stays in a finished dungeon
    BaseWindow::CloseWindow();
}
void StoryDungeonClearWindow::LeaveToCampaign() {
    if (hasChosen) return;
    hasChosen = true;
    UIManager::Instance->ShowParts(false, &UIManager::BossHpBar, &UIManager::ExitDungeonButton);
    UIManager::Instance->ChangeTopLineState(true);
    const CampaignDungeonManager& stage = **CampaignDungeonManager::Instance;
    // Back to the place that the manager remembers from before this dungeon.
    LeaveTo(stage._BeforeChapterIndex, stage._BeforeDungeonIndex);
}
void StoryDungeonClearWindow::GoNextStoryDungeon() {
    // The check is repeated here, so the call does nothing without a next dungeon even if the
    // button's state is passed by.
    if (hasChosen || !HasNextStoryDungeon()) return;
    hasChosen = true;
    UIManager::Instance->ChangeTopLineState(true);
    UIManager::Instance->ShowParts(true, &UIManager::ExitDungeonButton);
    LeaveTo(chapter, dungeon + 1);
    CloseWindowGUI();
}
void StoryDungeonClearWindow::LeaveTo(int chapter, int dungeon) {
    CampaignDungeonManager::Instance->LoadingSystem->StartLoadingAndSetDungeon(chapter, dungeon, false,
                                                                               false);
}
