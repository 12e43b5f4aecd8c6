/*
 * Sets AbyssRewardWindow up with COMPONENT and defines its button-state method around NOT_BUILT.
 */
#include "dungeons/AbyssRewardWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(AbyssRewardWindow);

void AbyssRewardWindow::SetRewardButtonState() {
    NOT_BUILT("AbyssRewardWindow::SetRewardButtonState");
}
