/*
 * Applies COMPONENT to the bingo window and defines its mission sort.
 */
#include "quests/EventBingoWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(EventBingoWindow);
void EventBingoWindow::SortMissionList() {
    NOT_BUILT("EventBingoWindow::SortMissionList");
}
