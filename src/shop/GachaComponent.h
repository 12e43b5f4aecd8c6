#pragma once
#include "platform/Component.h"
#include "shop/EGachaType.h"

/// The panel of one draw.
class GachaComponent : public Component {
public:
    EGachaType GachaType = EGachaType::Weapon;
    bool CanSimpleGacha();
    bool CanBundleGacha();
    bool CanADsGacha();
};
