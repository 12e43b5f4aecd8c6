/*
 * Applies COMPONENT to the window; its refresh passes its name to NOT_BUILT.
 */
#include "shop/ProductWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(ProductWindow);

void ProductWindow::RefreshWindow() {
    NOT_BUILT("ProductWindow::RefreshWindow");
}
