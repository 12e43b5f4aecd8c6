#pragma once
#include "core/base/Static.h"
#include "platform/RowTemplate.h"
#include "ui/BaseWindow.h"

class ItemComponent;
class Label;

/// What the campaign has paid since the player last emptied this box. Sleep mode has one of its own.
class DropRewardBoxManager : public BaseWindow {
public:
    static inline Static<Ref<DropRewardBoxManager>> Instance;

    DropRewardBoxManager() : BaseWindow(windowType::DropItemBox) {}
    void describe(ComponentType& type);

    void OpenWindow(const Shared<IBaseWindowParameter>& parameter) override;
    void CloseWindow() override;
    void OpenRewardBoxForSleepMode();
    /// The reset button.
    void DestroyListButton();
    void ClearRewardInfo();
    void ClearItemListFun();
    int64_t ElapsedTime() const { return CurrentTime - StartTime; }

protected:
    void onCreated() override;

private:
    void SetRewardBox();
    void ShowTime(int64_t seconds);

    static inline Static<int64_t> StartTime = int64_t(0);  // on the campaign clock

    RowTemplate<::ItemComponent> ItemComponent;
    List<Ref<::ItemComponent>> itemComponentList = New;
    Ref<Label> MonsterKillText, TimerText;
    bool ClearItemList = false;
    int64_t CurrentTime = 0;
};
