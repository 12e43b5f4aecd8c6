#pragma once

/// The jewel mine.
class JewelMineDataContainer {
public:
    void InitManager();
};
