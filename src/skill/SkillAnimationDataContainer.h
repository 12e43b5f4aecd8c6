#pragma once
#include "core/base/Dictionary.h"

struct SkillAnimationData;

/// The animations that skills play.
class SkillAnimationDataContainer {
public:
    Dictionary<int, Shared<SkillAnimationData>> AddData();
};
