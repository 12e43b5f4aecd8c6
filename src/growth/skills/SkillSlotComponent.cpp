#include "growth/skills/SkillSlotComponent.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(SkillSlotComponent);

void SkillSlotComponent::ChangePresetSkill(int, int, bool) {
    NOT_BUILT("SkillSlotComponent::ChangePresetSkill");
}
void SkillSlotComponent::UpdateComponent(int, int, int, bool) {
    NOT_BUILT("SkillSlotComponent::UpdateComponent");
}
