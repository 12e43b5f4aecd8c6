/*
 * Hands PlayerStatWindow to COMPONENT and defines SetMoonBlessPanel, which goes to NOT_BUILT.
 */
#include "growth/character/PlayerStatWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(PlayerStatWindow);

void PlayerStatWindow::SetMoonBlessPanel() {
    NOT_BUILT("PlayerStatWindow::SetMoonBlessPanel");
}
