#pragma once
#include <string>

#include "core/base/Dictionary.h"

class Shape;

/// What the player reads when a creature begins a skill.
struct BossWarningData {
    int SkillIndex = 0;
    std::string Type;
    std::string LocalizationKey;
    float DurationTime = 0;  // seconds
    void describe(Shape& shape);
};

/// What bosses announce, by skill.
class BossWarningDataContainer {
public:
    Dictionary<int, Shared<BossWarningData>> AddData();
};
