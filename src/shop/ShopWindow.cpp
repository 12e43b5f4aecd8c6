/*
 * Applies COMPONENT to the window; both refreshes pass their names to NOT_BUILT and leave the
 * lists and selectShop unchanged.
 */
#include "shop/ShopWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(ShopWindow);

void ShopWindow::RefreshShopProductCompontent() {
    NOT_BUILT("ShopWindow::RefreshShopProductCompontent");
}
void ShopWindow::RefreshProductComponent() {
    NOT_BUILT("ShopWindow::RefreshProductComponent");
}
