#include "growth/skills/SkillUIDataContainer.h"

#include "growth/skills/SlotData.h"
#include "platform/NotBuilt.h"

void SkillUIDataContainer::InitManager() {
    NOT_BUILT("SkillUIDataContainer::InitManager");
}
void SkillUIDataContainer::SetUpSkillSlotDBData(const List<Shared<DBSkillSlot>>&) {
    NOT_BUILT("SkillUIDataContainer::SetUpSkillSlotDBData");
}
void SkillUIDataContainer::SetUpUserSkillSlot() {
    NOT_BUILT("SkillUIDataContainer::SetUpUserSkillSlot");
}
bool SkillUIDataContainer::IsSkillSlotRegisted(int skillIndex) const {
    for (const auto& slot : SelectSkillSlotList) {
        if (slot->SkillIndex == skillIndex) return true;
    }
    return false;
}
