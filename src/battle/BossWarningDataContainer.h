#pragma once
#include "core/base/Dictionary.h"

struct BossWarningData;

/// What a boss announces before a skill.
class BossWarningDataContainer {
public:
    Dictionary<int, Shared<BossWarningData>> AddData();
};
