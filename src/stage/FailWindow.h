#pragma once
#include "ui/BaseWindow.h"

class Label;

/// A dungeon was lost: out of it, or once more.
class FailWindow : public BaseWindow {
public:
    FailWindow() : BaseWindow(windowType::FailWindow) {}
    void describe(ComponentType& type);

    void OpenWindow(const Shared<IBaseWindowParameter>& Param) override;
    void CloseWindow() override;
    void ExitBattle();
    void Retry();
    void DungeonExitBasic();

protected:
    void onFixedStep() override;

private:
    void Choose(bool retry);
    static void RestartStage();

    Ref<Label> timer;
    float curTime = 0;
    float durationTime = 10;
    bool hasChosen = false;  // by a button, or by waiting
};
