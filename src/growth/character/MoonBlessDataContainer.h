#pragma once
#include "core/base/Dictionary.h"

class Shape;

/// One blessing of the moon.
struct MoonBlessData {
    std::string StatType;
    int DefaultValue = 0;
    int LevelValue = 0;
    bool IsOpen = false;
    int CurrentLevel = 0;
};

/// Points for blessings that a level or a grade of the moon brings.
struct MoonBlessPointData {
    int Index = 0;
    std::string BonusType;  // "Level" or "MoonGrade"
    int MinLevel = 0;
    int MaxLevel = 0;  // below 1: no end
    std::string MoonGrade;
    int GetPoint = 0;
    void describe(Shape& shape);
};

/// The tables of the moon's blessings.
class MoonBlessDataContainer {
public:
    Dictionary<int, Shared<MoonBlessData>> AddData();
    Dictionary<int, Shared<MoonBlessPointData>> AddData2();
};
