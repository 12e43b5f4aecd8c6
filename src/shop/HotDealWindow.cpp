/*
 * Applies COMPONENT to the window; its refresh passes its name to NOT_BUILT and changes no member.
 */
#include "shop/HotDealWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(HotDealWindow);

void HotDealWindow::RefreshProductComponent() {
    NOT_BUILT("HotDealWindow::RefreshProductComponent");
}
