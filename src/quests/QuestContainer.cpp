#include "quests/QuestContainer.h"

#include "platform/NotBuilt.h"

void QuestContainer::InitQuestManager() {
    NOT_BUILT("QuestContainer::InitQuestManager");
}
