/*
 * Declares the window with its draw panels, its products and the selected shop. Products are
 * reached in two steps, so a shop has to be found before a product in it.
 */
#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class GachaComponent;
struct ShopProductData;

/// The shop.
class ShopWindow : public Component {
public:
    static inline Static<Ref<ShopWindow>> Instance;
    List<Ref<GachaComponent>> GachaComponentList;
    Dictionary<int, Dictionary<int, Shared<ShopProductData>>> ShopProductDic;  // by shop, then product
    int selectShop = 0;
    void RefreshShopProductCompontent();
    void RefreshProductComponent();
};
