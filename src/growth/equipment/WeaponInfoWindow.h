#pragma once
#include "core/base/Shared.h"
#include "platform/Component.h"

struct WeaponData;

/// The window of one weapon.
class WeaponInfoWindow : public Component {
public:
    static void ApplyWeaponCollectionOption(const Shared<WeaponData>& weaponData);
};
