#pragma once
#include "platform/Component.h"

/// The hero's level and experience in the hero's window.
class PlayerLevelUpComponent : public Component {
public:
    void UpdateExpUI();
};
