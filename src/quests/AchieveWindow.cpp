/*
 * Applies COMPONENT to the window and defines its weekly refresh.
 */
#include "quests/AchieveWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(AchieveWindow);

void AchieveWindow::RefreshWeeklyPanel() {
    NOT_BUILT("AchieveWindow::RefreshWeeklyPanel");
}
