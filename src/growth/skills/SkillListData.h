#pragma once

/// A skill that the player can own.
struct SkillListData {
    int SkillCount = 0;
};
