#pragma once
#include "ui/BaseWindow.h"

class Label;

/// The hero has fallen in the campaign: the stage begins anew when it closes.
class PlayerDeadWindow : public BaseWindow {
public:
    PlayerDeadWindow() : BaseWindow(windowType::PlayerDeadWindow) {}
    void describe(ComponentType& type);

    void OpenWindow(const Shared<IBaseWindowParameter>& Param) override;
    void CloseWindow() override;
    void YesButton();

protected:
    void onFixedStep() override;

private:
    Ref<Label> DescText, TimerText;
    float EndTimer = 10;
    float CurrentTime = 0;
};
