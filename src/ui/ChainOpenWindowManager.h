#pragma once
#include "core/base/Enum.h"

/// Why the player is back in the lobby.
NAMED_ENUM(ELobbyReturnType, None, InitApp, DailyReset)
enum class windowType : int32_t;

/// Opens windows one after another when the player comes back to the lobby.
class ChainOpenWindowManager {
public:
    void SetUpLobbyReturnWindowList(ELobbyReturnType type);
    void RemoveWindow(windowType type);
    void StartOpenReturnLobbyWindows();
    /// The window was one of the chain, and the next may open.
    bool ResolveChainOpenWindow(windowType type);
};
