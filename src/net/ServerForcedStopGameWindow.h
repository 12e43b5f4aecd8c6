#pragma once
#include "core/base/Enum.h"
#include "platform/Component.h"

NAMED_ENUM(EForcedStopType, None, ExpireSession, AppVersion)

/// Stops the game and says why.
class ServerForcedStopGameWindow : public Component {
public:
    void OpenForcedStopWindow(EForcedStopType type);
};
