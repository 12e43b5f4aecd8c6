#pragma once
#include "platform/Component.h"

/// The counter of kills on the screen.
class KillCountController : public Component {
public:
    bool onKillCount = false;  // it counts

    void AddGlobalKillCount(int addCount);
};
