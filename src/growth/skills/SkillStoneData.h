#pragma once

/// A skill stone of the table.
struct SkillStoneData {
    int EquipSkillIndex = 0;  // the skill that it fits
};
