#pragma once
#include "platform/Component.h"

/// The button of one skill slot.
class SkillSlotComponent : public Component {
public:
    void UpdateComponent(int slot, int skillIndex, int presetIndex, bool isLocked);
    void ChangePresetSkill(int oldPresetIndex, int presetIndex, bool IsEndPreset);
};
