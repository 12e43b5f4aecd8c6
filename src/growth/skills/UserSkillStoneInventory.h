#pragma once
#include "core/base/List.h"

struct SkillStoneOption;

/// A skill stone that the player owns.
struct UserSkillStoneInventory {
    int EquipAbleSkillIndex = 0;  // the skill that it fits
    int StoneBaseOption = 0;      // levels that it adds to its skill
    List<Shared<SkillStoneOption>> SkillStoneOptionList = New;
};
