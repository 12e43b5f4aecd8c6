#pragma once
#include "core/base/Dictionary.h"

struct SkillDescData;

/// How skills are described to the player.
class SkillDescDataContainer {
public:
    Dictionary<int, Shared<SkillDescData>> AddData();
};
