#pragma once
#include "platform/Component.h"

/// The button of one skill slot.
class SkillSlotComponent : public Component {
public:
    /// The selected preset has the skill in a slot.
    static bool IsSkillSlotRegisted(int skillIndex);
    void UpdateComponent(int slot, int skillIndex, int presetIndex, bool isLocked);
    void ChangePresetSkill(int oldPresetIndex, int presetIndex, bool IsEndPreset);
};
