#pragma once

/// A companion's skill, and what the player has of it.
struct FriendSkillData {
    int CurrentLevel = 0;
    bool IsLearn = false;
    int CheckUseSkill = 0;  // 1: it works once it is learned

    /// Registers its passive skills on the companion.
    void ApplyFriendSkill();
};
