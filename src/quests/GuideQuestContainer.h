#pragma once
#include "core/base/Enum.h"
#include "core/base/List.h"

enum class GuideConditionType : int32_t;
struct GuideQuestDBData;

/// The quests that guide the player.
class GuideQuestContainer {
public:
    void InitManager();
    void UpdateOnData();
    void ApplyDBData(const List<Shared<GuideQuestDBData>>& progress);
    void CheckGuideComplete(GuideConditionType checkType, const std::string& value,
                            bool CheckCompleteOnStart);
};
