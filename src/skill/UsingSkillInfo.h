#pragma once
#include <string>

#include "core/base/List.h"

struct SkillData;

/// The skill that a creature is using.
struct UsingSkillInfo {
    Shared<::SkillData> SkillData;
    bool IsBaseAttack = false;
    List<std::string> IgnoreStateTypes;  // don't take hold meanwhile
};
