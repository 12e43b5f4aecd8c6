/*
 * Answers whether a skill is in a slot by asking the shared SkillUIManager, so no button instance
 * is needed; the two update methods pass their names to NOT_BUILT.
 */
#include "growth/skills/SkillSlotComponent.h"

#include "core/GameRoot.h"
#include "growth/skills/SkillUIDataContainer.h"
#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(SkillSlotComponent);

bool SkillSlotComponent::IsSkillSlotRegisted(int skillIndex) {
    return GameRoot::instance->SkillUIManager->IsSkillSlotRegisted(skillIndex);
}

void SkillSlotComponent::ChangePresetSkill(int, int, bool) {
    NOT_BUILT("SkillSlotComponent::ChangePresetSkill");
}
void SkillSlotComponent::UpdateComponent(int, int, int, bool) {
    NOT_BUILT("SkillSlotComponent::UpdateComponent");
}
