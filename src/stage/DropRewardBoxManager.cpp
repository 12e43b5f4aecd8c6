/*
 * Shows the gold, currencies, items, kills and time gathered since the box was last emptied. The
 * totals live in RewardManager's statics, so the window and the box of sleep mode read the same
 * ones. Emptying takes two steps: DestroyListButton raises ClearItemList and restarts the time,
 * and CloseWindow then clears the totals. OpenWindow lowers the flag, so an ordinary close keeps
 * everything.
 */
#include "stage/DropRewardBoxManager.h"

#include "core/GameManager.h"
#include "core/Timer.h"
#include "platform/Label.h"
#include "platform/SceneObject.h"
#include "player/RewardManager.h"
#include "ui/CenterMessage.h"
#include "ui/ItemComponent.h"
#include "ui/LocalizationTextManager.h"
#include "ui/UIManager.h"

COMPONENT(DropRewardBoxManager);

namespace {
// Pads but never cuts: 7 gives "07", 125 gives "125".
std::string twoDigits(int64_t number) {
    return (number < 10 ? "0" : "") + toText(number);
}
}  // namespace

void DropRewardBoxManager::describe(ComponentType& type) {
    BaseWindow::describe(type);
    type.REFERENCES(ItemComponent, MonsterKillText, TimerText);
    type.OPERATIONS(DestroyListButton);
}

void DropRewardBoxManager::onCreated() {
    // Sleep mode has another one, which is no window.
    if (!Instance) {
        Instance = this;
        BaseWindow::onCreated();
    }
}

// ---- What it shows

void DropRewardBoxManager::OpenWindow(const Shared<IBaseWindowParameter>& parameter) {
    // Instance follows whichever box was opened last.
    Instance = this;
    SetRewardBox();
    ClearItemList = false;
    UIManager::Instance->ShowParts(true, &UIManager::RewardBoxSelected);
    BaseWindow::OpenWindow(parameter);
}
void DropRewardBoxManager::OpenRewardBoxForSleepMode() {
    Instance = this;
    SetRewardBox();
}

void DropRewardBoxManager::SetRewardBox() {
    CurrentTime = GameManager::MainTimer->GetCurrentTimeMsCampaign();
    const auto& currencies = *RewardManager::CurrencyRewardList;
    const auto& items = *RewardManager::ItemRewardList;
    // Gold leads the list even when it is zero.
    std::vector<std::pair<std::string, BigNumber>> all = {{"Gold", *RewardManager::GoldReward}};
    for (const auto& [code, amount] : currencies) all.emplace_back(code, amount);
    for (const auto& [code, count] : items) all.emplace_back(code, count);
    fillList(itemComponentList, ItemComponent, static_cast<int>(all.size()),
             [&](::ItemComponent& cell, int i) {
                 cell.SetUpItemIconComponent(all[i].first, all[i].second, false, true);
             });
    LocalizationTextManager::instance->SetUpParameterOnLocalKey(MonsterKillText,
                                                                toText(*RewardManager::MonsterKillCount));
    // Milliseconds are rounded up to whole seconds: 61,001 gives 62, 61,000 gives 61.
    ShowTime((ElapsedTime() + 999) / 1000);
}
void DropRewardBoxManager::ShowTime(int64_t seconds) {
    const std::string rest = twoDigits(seconds / 60 % 60) + " : " + twoDigits(seconds % 60);
    // Hours appear only from 3600 seconds on: 125 gives "02 : 05", 3725 gives "01 : 02 : 05".
    TimerText->text = seconds >= 3600 ? twoDigits(seconds / 3600) + " : " + rest : rest;
}

// ---- Emptying it

void DropRewardBoxManager::DestroyListButton() {
    // The flag must be up before the closing begins, because CloseWindow reads it.
    ClearRewardInfo();
    CloseWindowGUI();
}
void DropRewardBoxManager::ClearRewardInfo() {
    ClearItemList = true;
    StartTime = GameManager::MainTimer->GetCurrentTimeMsCampaign();
}
void DropRewardBoxManager::ClearItemListFun() {
    RewardManager::ItemRewardList->clear();
    RewardManager::CurrencyRewardList->clear();
    RewardManager::GoldReward = BigNumber();
    RewardManager::MonsterKillCount = 0;
}
void DropRewardBoxManager::CloseWindow() {
    if (ClearItemList) {
        ClearItemListFun();
        CenterMessage::Open(LocalizationTextManager::instance->GetStringWithLocalKey("RESET_DROP_REWARD_BOX"),
                            1.5f);
    }
    UIManager::Instance->ShowParts(false, &UIManager::RewardBoxSelected);
    BaseWindow::CloseWindow();
}
