/*
 * Counts kills on the screen, against a goal or as a bare number. StartGlobalKillCount sets the
 * goal and shows the bar, and AddGlobalKillCount raises the count. The fixed step writes it to the
 * label and slider until EndGlobalKillCount hides the bar.
 */
#include "stage/KillCountController.h"

#include "core/base/Text.h"
#include "platform/Label.h"
#include "platform/SceneObject.h"
#include "platform/Slider.h"
#include "ui/UIManager.h"

COMPONENT(KillCountController);

void KillCountController::describe(ComponentType& type) {
    type.REFERENCES(KillCounter, slider);
    type.FIELDS(KillCountInfo);
}

void KillCountController::StartGlobalKillCount(const List<int>& killCountInfo, bool OnlyUseCount) {
    gKillCount = 0;
    gKillCountInfo = killCountInfo;
    onKillCount = true;
    stopUpdate = false;
    onlyUseCount = OnlyUseCount;
    // Read without a check, so the list needs at least one entry.
    const auto goal = static_cast<float>(gKillCountInfo[0]);
    slider->setRange(0, goal);
    // A bare count shows a full bar, which UpdateGlobalKillCount then leaves alone.
    if (onlyUseCount) slider->setValue(goal);
    if (const Ref<UIManager> ui = UIManager::Instance) ui->ChangeTopLineState(false);
    object().setActive(true);
}
void KillCountController::EndGlobalKillCount() {
    gKillCount = 0;
    onKillCount = false;
    onlyUseCount = false;
    stopUpdate = false;
    slider->setRange(0, 0);
    object().setActive(false);
}
void KillCountController::StartKillCount() {
    StartGlobalKillCount(KillCountInfo, false);
}

void KillCountController::AddGlobalKillCount(int addCount) {
    // Kills after StopUpdate are dropped, not saved up, until the next start or end.
    if (!stopUpdate) gKillCount += addCount;
}
void KillCountController::onFixedStep() {
    if (onKillCount) UpdateGlobalKillCount();
}
void KillCountController::UpdateGlobalKillCount() {
    if (stopUpdate) return;
    const int goal = gKillCountInfo[0];
    // Only the text stops at the goal: 53 kills of 50 read "50 / 50", while GetNowGlobalKillCount
    // gives 53.
    const std::string shown = toText(std::min(gKillCount, goal));
    KillCounter->text = onlyUseCount ? shown : shown + " / " + toText(goal);
    if (onlyUseCount) return;
    slider->setRange(0, static_cast<float>(goal));
    slider->setValue(static_cast<float>(gKillCount));
}
