#pragma once

/// The best runs through a dungeon.
class DungeonClearRecordDataContainer {
public:
    void InitManager();
};
