#pragma once
#include "core/base/Dictionary.h"

/// One blessing of the moon.
struct MoonBlessData {
    std::string StatType;
    int DefaultValue = 0;
    int LevelValue = 0;
    bool IsOpen = false;
    int CurrentLevel = 0;
};
struct MoonBlessPointData;

/// The tables of the moon's blessings.
class MoonBlessDataContainer {
public:
    Dictionary<int, Shared<MoonBlessData>> AddData();
    Dictionary<int, Shared<MoonBlessPointData>> AddData2();
};
