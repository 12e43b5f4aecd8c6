#pragma once
#include "platform/Component.h"

/// The moon of the player's grade on the main screen.
class UIMoonController : public Component {
public:
    /// It makes room for boss bars and counters.
    void UpdateMoonActive();
    /// Shows how it grows to the next grade.
    void StartUpgradeMoon();
};
