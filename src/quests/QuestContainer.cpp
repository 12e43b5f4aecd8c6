/*
 * Answers the quest lookups with fresh results after passing each method's name to NOT_BUILT.
 */
#include "quests/QuestContainer.h"

#include "platform/NotBuilt.h"
#include "quests/QuestData.h"

void QuestContainer::InitQuestManager() {
    NOT_BUILT("QuestContainer::InitQuestManager");
}
List<int> QuestContainer::GetQuestTypeList(const std::string&) {
    NOT_BUILT("QuestContainer::GetQuestTypeList");
    return New;
}
// The result is a new QuestData with default values for every index, not null.
Shared<QuestData> QuestContainer::GetQuestData(int) {
    NOT_BUILT("QuestContainer::GetQuestData");
    return New;
}
void QuestContainer::ResetQuestData(EResetType) {
    NOT_BUILT("QuestContainer::ResetQuestData");
}
