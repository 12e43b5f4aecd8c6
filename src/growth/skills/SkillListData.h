#pragma once
#include <string>

#include "core/base/Enum.h"

/// A skill that the player can own.
struct SkillListData {
    /// How gladly the automatic battle uses it.
    NAMED_ENUM_IN(AutoPrefer, NoUse, Less, Normal, More)

    int SkillAttrIndex = 0;  // its element: 1 to 4
    int SkillGrade = 0;
    int SkillCount = 0;
    int AwakeGrade = 0;
    bool HasSkill = false;
    int SkillLevel = 0;
    std::string EquipSkillStoneID;
    bool CollectionOptionApplied = false;
    bool IsNewItem = false;
    bool CheckCanAwakeByAwakeGrade(int grade);
    bool MustEquipSkillStone();
};
