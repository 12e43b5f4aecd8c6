#pragma once

/// A skill in a slot of a preset.
struct SlotData {
    int SlotIndex = 0;  // from 1
    int SkillIndex = 0;
};
