/*
 * Declares the container of guide quests, which holds its categories by int key and takes the
 * player's progress in as a list.
 */
#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Enum.h"
#include "core/base/List.h"

struct GuideQuestCategoryData;
// The underlying type must match the enum's definition, or a file that includes both does not
// compile.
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
    Dictionary<int, Shared<GuideQuestCategoryData>> CategoryDic = New;
    int MainCategoryIndex = 0;
    bool CheckCanGetAnyRewardByCategory(int category);
};
