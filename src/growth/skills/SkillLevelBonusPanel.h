#pragma once

/// What the levels of all skills together add.
class SkillLevelBonusPanel {
public:
    static void MakeTotalSkillLevelDirty();
};
