#pragma once
#include "core/base/Dictionary.h"

struct SkillLevelData;

/// How much stronger skills are at each level.
class SkillLevelDataContainer {
public:
    /// Reads the table once.
    Dictionary<int, Shared<SkillLevelData>> AddData();

private:
    List<Shared<SkillLevelData>> ReadSkillTable();
    Dictionary<int, Shared<SkillLevelData>> GetSkillLevelData(const List<Shared<SkillLevelData>>& rows);

    Dictionary<int, Shared<SkillLevelData>> D_skillLevelData = New;
    List<Shared<SkillLevelData>> skillLevelData;
};
