/*
 * Declares quest lookup by index and by type name, and resets by period.
 */
#pragma once
#include "core/base/List.h"

struct QuestData;
enum class EResetType : int32_t;

/// The quests.
class QuestContainer {
public:
    void InitQuestManager();
    List<int> GetQuestTypeList(const std::string& type);
    Shared<QuestData> GetQuestData(int index);
    void ResetQuestData(EResetType type);
};
