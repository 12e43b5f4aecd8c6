#pragma once
#include "platform/Component.h"

/// One fighter.
class BattleCreature : public Component {
public:
    int TeamType = 0;
};
