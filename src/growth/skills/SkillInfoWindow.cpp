#include "growth/skills/SkillInfoWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(SkillInfoWindow);

void SkillInfoWindow::ApplySkillCollectionOption(const Shared<SkillListData>&) {
    NOT_BUILT("SkillInfoWindow::ApplySkillCollectionOption");
}
List<int> SkillInfoWindow::GetAutoPrefer(SkillListData::AutoPrefer) {
    NOT_BUILT("SkillInfoWindow::GetAutoPrefer");
    return New;
}
