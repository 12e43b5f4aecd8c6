/*
 * Hands GetFriendWindow to COMPONENT and defines its setter, which goes to NOT_BUILT.
 */
#include "growth/character/GetFriendWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(GetFriendWindow);

void GetFriendWindow::SetResultWindowData(int) {
    NOT_BUILT("GetFriendWindow::SetResultWindowData");
}
