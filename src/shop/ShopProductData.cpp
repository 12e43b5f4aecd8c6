/*
 * Answers false for every product when asked about a free reward.
 */
#include "shop/ShopProductData.h"

#include "platform/NotBuilt.h"

bool ShopProductData::CanGetFreeReward() {
    NOT_BUILT("ShopProductData::CanGetFreeReward");
    return false;
}
