#include "growth/skills/SkillInfoWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(SkillInfoWindow);

void SkillInfoWindow::ApplySkillCollectionOption(const Shared<SkillListData>&) {
    NOT_BUILT("SkillInfoWindow::ApplySkillCollectionOption");
}
