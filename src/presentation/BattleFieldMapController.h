#pragma once
#include "platform/Component.h"

/// The ground of the battle.
class BattleFieldMapController : public Component {
public:
    // It darkens for a boss's break, and brightens again.
    Routine SetBreakTime();
    Routine EndBreakTime();
};
