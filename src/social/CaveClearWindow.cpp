/*
 * Holds the window's reward entry point; both reward lists are left unread and the body just
 * invokes NOT_BUILT.
 */
#include "social/CaveClearWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(CaveClearWindow);

void CaveClearWindow::SetUpAndGiveRewards(const List<Shared<RewardResult>>&,
                                          const List<Shared<RewardResult>>&) {
    NOT_BUILT("CaveClearWindow::SetUpAndGiveRewards");
}
