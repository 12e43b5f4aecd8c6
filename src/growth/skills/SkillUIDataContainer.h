#pragma once
#include "core/base/List.h"

struct DBSkillSlot;
struct SlotData;

/// The skill presets.
class SkillUIDataContainer {
public:
    /// The skills in the slots of the selected preset.
    List<Shared<SlotData>> SelectSkillSlotList = New;

    void InitManager();
    void SetUpSkillSlotDBData(const List<Shared<DBSkillSlot>>& slots);
    void SetUpUserSkillSlot();
    /// The selected preset has it in a slot.
    bool IsSkillSlotRegisted(int skillIndex) const;
};
