#pragma once
#include "core/base/List.h"

class Shape;
struct RewardResult;

/// What is left of an item that is broken up.
struct ItemBreakTable {
    int ItemIndex = 0;
    bool UseLevel = false;  // the row counts for one level only
    int Level = 0;
    std::string ResultItemCode1;
    int Count1 = 0;
    std::string ResultItemCode2;
    int Count2 = 0;
    void describe(Shape& shape);

    const List<Shared<RewardResult>>& ResultItemList();

private:
    List<Shared<RewardResult>> _results = New;
};
