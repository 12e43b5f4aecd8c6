#pragma once

/// The presets that the player keeps for each chapter.
class DungeonPresetDataContainer {
public:
    void InitManager();
};
