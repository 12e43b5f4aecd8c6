#pragma once
#include "platform/Component.h"

/// The still page that saves power while the game goes on.
class SleepModeController : public Component {
public:
    void GoToSleepMode();
    void SleepModeEnd();
};
