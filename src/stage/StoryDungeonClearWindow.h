/*
 * Declares the window with its countdown, its reward rows and its two ways out. Both ways meet in
 * LeaveTo, and hasChosen keeps them from being taken twice.
 */
#pragma once
#include "core/base/Static.h"
#include "platform/RowTemplate.h"
#include "ui/BaseWindow.h"

class Button;
class ItemComponent;
class Label;
struct RewardResult;

/// A story dungeon is cleared: its rewards, and the way to the next one.
class StoryDungeonClearWindow : public BaseWindow {
public:
    static inline Static<Ref<StoryDungeonClearWindow>> instance;

    StoryDungeonClearWindow() : BaseWindow(windowType::StoryDungeonClearWindow) {}
    void describe(ComponentType& type);

    void OpenWindow(const Shared<IBaseWindowParameter>& Param) override;
    // Also leaves the dungeon if no choice was made yet.
    void CloseWindow() override;
    void SetUpAndGiveRewards(const List<Shared<RewardResult>>& rewards);
    void ExitStoryDungeon();
    void GoNextStoryDungeon();

protected:
    void onCreated() override;
    void onFixedStep() override;

private:
    void ShowTime();
    bool HasNextStoryDungeon() const;
    static void LeaveTo(int chapter, int dungeon);
    void LeaveToCampaign();

    Ref<Label> timer, retryTimer, ClearDungeonText;
    // The type needs its leading colons, because the member of the same name hides the class here.
    RowTemplate<::ItemComponent> ItemComponent;
    Ref<Button> NextDungeonButton;
    float curTime = 0;
    // Seconds until the window leaves by itself.
    float durationTime = 6;
    // The cleared dungeon, filled in by SetUpAndGiveRewards.
    int chapter = 0;
    int dungeon = 0;
    bool hasChosen = false;  // by a button, or by waiting
};
