#pragma once
#include <string>

/// A skill that the player can own.
struct SkillListData {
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
