#pragma once

/// A skill stone that the player owns.
struct UserSkillStoneInventory {
    int StoneBaseOption = 0;  // levels that it adds to its skill
};
