#pragma once

/// A skill that the player can own.
struct SkillListData {
    int SkillCount = 0;
    int AwakeGrade = 0;
    bool IsNewItem = false;
    bool CheckCanAwakeByAwakeGrade(int grade);
    bool MustEquipSkillStone();
};
