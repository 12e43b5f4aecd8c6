#pragma once

/// The manager of shop products.
class ShopProductDataContainer {
public:
    void InitMnager();
};
