#pragma once
#include "core/base/List.h"

class Shape;

/// One option of star force, as the server keeps it.
struct StarForceOptionServerData {
    int SlotNumber = 0;
    int OptionIndex = 0;
    int64_t Value = 0;
    bool IsLocked = false;
    void describe(Shape& shape);
};

/// The options of one preset.
struct DBStarForce {
    int SlotIndex = 0;
    List<Shared<StarForceOptionServerData>> OptionList;
    bool CopyData = false;  // a saved copy, not the preset itself
    void describe(Shape& shape);
};
