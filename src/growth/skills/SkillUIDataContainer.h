#pragma once
#include "core/base/List.h"

struct DBSkillSlot;

/// The skill presets.
class SkillUIDataContainer {
public:
    void InitManager();
    void SetUpSkillSlotDBData(const List<Shared<DBSkillSlot>>& slots);
    void SetUpUserSkillSlot();
};
