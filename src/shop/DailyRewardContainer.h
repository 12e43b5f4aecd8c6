/*
 * Declares a container that takes the user's items by reference and pays out either by a product's
 * code or by an item's index.
 */
#pragma once
#include "core/base/List.h"

struct DBItemInstance;

/// Products that pay out every day.
class DailyRewardContainer {
public:
    void InitManager();
    void ApplyUserDBData(const List<Shared<DBItemInstance>>& items);
    void GetDailyProductReward(const std::string& code, int count);
    void GetDailyRewardItem(int itemIndex, int count);
};
