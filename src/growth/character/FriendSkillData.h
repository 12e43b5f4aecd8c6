#pragma once

/// A companion's skill, and what the player has of it.
struct FriendSkillData {
    int CurrentLevel = 0;
};
