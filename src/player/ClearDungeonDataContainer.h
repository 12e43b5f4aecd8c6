#pragma once
#include "core/base/List.h"

struct DBFirstClearDungeon;

/// What the player has cleared.
class ClearDungeonDataContainer {
public:
    void InitManager();
    void LoadFirstClearDungeonData(const List<Shared<DBFirstClearDungeon>>& clears);
};
