#pragma once
/// A product of the shop.
struct ShopProductData {
    bool CanGetFreeReward();
};
