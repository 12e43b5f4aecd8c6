/*
 * Registers the window as a component; its one method only invokes NOT_BUILT, ignoring the
 * rewards.
 */
#include "stage/ChapterOrdealClearWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(ChapterOrdealClearWindow);

void ChapterOrdealClearWindow::SetResultWindowData(const List<Shared<RewardResult>>&) {
    NOT_BUILT("ChapterOrdealClearWindow::SetResultWindowData");
}
