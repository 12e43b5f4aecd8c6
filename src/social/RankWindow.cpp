/*
 * Holds the ranking refresh, which ignores its type and invokes NOT_BUILT.
 */
#include "social/RankWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(RankWindow);

void RankWindow::UpdateMyRankData(ERankType) {
    NOT_BUILT("RankWindow::UpdateMyRankData");
}
