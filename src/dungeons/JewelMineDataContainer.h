#pragma once
#include <functional>

#include "core/base/List.h"
#include "core/base/Shared.h"

struct RewardResult;

/// One level of the jewel mine.
struct JewelMineData {
    int ReqStamina = 0;  // keys that a visit takes
};

/// The jewel mine.
class JewelMineDataContainer {
public:
    void InitManager();
    Shared<JewelMineData> GetJewelMineDungeonData(int index);
    void EndJewelMineBattle(int chapter, int dungeon, int killCount,
                            std::function<void(const List<Shared<RewardResult>>&)> callback);
    void ExitJewelMineDungeon();
    void RetryJewelMineDungeon();
};
