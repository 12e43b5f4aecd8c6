#pragma once
#include "core/base/Dictionary.h"

struct SkillData;

/// The skill table.
class SkillDataContainer {
public:
    Dictionary<int, Shared<SkillData>> AddData();
};
