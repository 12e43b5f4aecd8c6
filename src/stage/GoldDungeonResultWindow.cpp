/*
 * Registers the window component; SetResultWindowData reaches the NOT_BUILT marker and keeps none
 * of its arguments.
 */
#include "stage/GoldDungeonResultWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(GoldDungeonResultWindow);

void GoldDungeonResultWindow::SetResultWindowData(const std::string&, const std::string&, int) {
    NOT_BUILT("GoldDungeonResultWindow::SetResultWindowData");
}
