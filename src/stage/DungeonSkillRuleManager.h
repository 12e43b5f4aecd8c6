#pragma once
#include "core/base/Dictionary.h"

class Shape;

/// Which skills a dungeon allows.
struct DungeonSkillRuleData {
    int ChapterIndex = 0;
    List<int> CanUseSkillIndex = New;
    bool ReverseCheck = false;  // all but these
    std::string DescKey;        // says so to the player
    void describe(Shape& shape);
};

class DungeonSkillRuleManager {
public:
    Dictionary<int, Shared<DungeonSkillRuleData>> SkillRuleDic = New;
    Shared<DungeonSkillRuleData> SkillRuleData;  // of the last question

    void InitManager() { InitDic(); }
    void InitDic();
    /// None where every skill is allowed.
    List<int> GetSkillListCanUse(int chapterIndex);
};
