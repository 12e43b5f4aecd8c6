/*
 * Names the record's fields to Shape, in this order.
 */
#include "quests/GuideQuestDBData.h"

#include "core/base/Record.h"

void GuideQuestDBData::describe(Shape& shape) {
    shape.FIELDS(Category, ClearList, FreeRewardList, PayRewardList, OnDataList, GetMasterReward);
}
