/*
 * Passes the name of its one method to NOT_BUILT.
 */
#include "shop/ShopProductDataContainer.h"

#include "platform/NotBuilt.h"

void ShopProductDataContainer::InitMnager() {
    NOT_BUILT("ShopProductDataContainer::InitMnager");
}
