#include "growth/skills/SkillUIDataContainer.h"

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
