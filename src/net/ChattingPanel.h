#pragma once
#include "platform/Component.h"

/// What players write to each other.
class ChattingPanel : public Component {
public:
    bool GetPanelActiveSelf() const;
    void ClosePanel();
    /// True when it is open now.
    bool SwitchPanel();
};
