/*
 * Answers a quest's current count with 0.
 */
#include "quests/QuestData.h"

#include "platform/NotBuilt.h"

int64_t QuestData::GetNowCondition() {
    NOT_BUILT("QuestData::GetNowCondition");
    return 0;
}
