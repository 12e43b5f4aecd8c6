#pragma once
#include "core/base/Dictionary.h"

struct SkillLevelData;

/// How much stronger skills are at each level.
class SkillLevelDataContainer {
public:
    Dictionary<int, Shared<SkillLevelData>> AddData();
};
