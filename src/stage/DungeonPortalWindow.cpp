/*
 * Registers the portal window; its two static calls reach the NOT_BUILT marker, and
 * CanEnterTrialStage answers false.
 */
#include "stage/DungeonPortalWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(DungeonPortalWindow);

bool DungeonPortalWindow::CanEnterTrialStage() {
    NOT_BUILT("DungeonPortalWindow::CanEnterTrialStage");
    return false;
}
void DungeonPortalWindow::PortalEffectControl(bool) {
    NOT_BUILT("DungeonPortalWindow::PortalEffectControl");
}
