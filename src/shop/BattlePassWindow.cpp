/*
 * Applies COMPONENT to the window; its update passes its name to NOT_BUILT and changes no member.
 */
#include "shop/BattlePassWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(BattlePassWindow);

void BattlePassWindow::UpdateComponentList() {
    NOT_BUILT("BattlePassWindow::UpdateComponentList");
}
