/*
 * Hands the name of OpenSkillPanel to NOT_BUILT, its one step.
 */
#include "growth/skills/SkillWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

void SkillWindow::OpenSkillPanel() {
    NOT_BUILT("SkillWindow::OpenSkillPanel");
}
