/*
 * Sets FriendCreatureWindow up with COMPONENT; its red dot query answers false.
 */
#include "growth/character/FriendCreatureWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(FriendCreatureWindow);

bool FriendCreatureWindow::RedDotEnabled() {
    NOT_BUILT("FriendCreatureWindow::RedDotEnabled");
    return false;
}
