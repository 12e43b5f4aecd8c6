#pragma once

/// The dots that show where something waits for the player.
class RedDotManager {
public:
    static void ForceRefreshRedDot();
    static void ShowMailRedDot();
};
