/*
 * Declares a container that takes the user's database items and adds single ones.
 */
#pragma once
#include "core/base/List.h"

struct DBItemInstance;

/// The exchange of awakening materials.
class SwapAwakeDataContainer {
public:
    void InitManager();
    void ApplyUserDBData(const List<Shared<DBItemInstance>>& items);
    bool AddSwapAwakeItem(int index, int64_t count);
};
