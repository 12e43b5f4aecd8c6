/*
 * Declares a component that holds a level-up button beside the checks and refreshes of its row.
 */
#pragma once
#include "platform/Component.h"

class Button;

/// The row of one blessing.
class MoonBlessComponent : public Component {
public:
    Ref<Button> LevelUpButton;
    void SetConditionBlockPanel();
    void RefreshButtonData();
    bool IsOpened();
    bool CheckBlessCondition();
};
