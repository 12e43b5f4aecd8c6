#pragma once
#include "platform/Component.h"

/// A group of monsters.
class SpawnCamp : public Component {
public:
    void ApplyCampChase();
    void ApplyCampAttacked();
};
