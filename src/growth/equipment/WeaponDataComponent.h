#pragma once
#include "core/base/Shared.h"
#include "platform/Component.h"

struct WeaponData;

/// The card of one weapon.
class WeaponDataComponent : public Component {
public:
    Shared<::WeaponData> WeaponData;
    void UpdateRedDot(bool isBestWeapon, bool updatedByManager);
};
