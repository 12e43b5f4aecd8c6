#pragma once

/// What the player fights a dungeon with.
class PresetWindow {
public:
    /// What was chosen before the dungeon comes back.
    static void ResetOldPreset();
};
