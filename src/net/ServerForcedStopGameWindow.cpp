/*
 * Passes the name of the forced stop window's one method to NOT_BUILT.
 */
#include "net/ServerForcedStopGameWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(ServerForcedStopGameWindow);

void ServerForcedStopGameWindow::OpenForcedStopWindow(EForcedStopType) {
    NOT_BUILT("ServerForcedStopGameWindow::OpenForcedStopWindow");
}
