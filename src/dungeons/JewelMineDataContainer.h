#pragma once
#include "core/base/Shared.h"

/// One level of the jewel mine.
struct JewelMineData {
    int ReqStamina = 0;  // keys that a visit takes
};

/// The jewel mine.
class JewelMineDataContainer {
public:
    void InitManager();
    Shared<JewelMineData> GetJewelMineDungeonData(int index);
};
