#pragma once
#include "core/base/List.h"

struct GuideQuestDBData;

/// The quests that guide the player.
class GuideQuestContainer {
public:
    void InitManager();
    void UpdateOnData();
    void ApplyDBData(const List<Shared<GuideQuestDBData>>& progress);
};
