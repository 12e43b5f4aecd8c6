#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class WeaponDataComponent;

/// The window of weapons and accessories.
class EquipWindow : public Component {
public:
    static inline Static<Ref<EquipWindow>> Instance;
    int SelectTab = 0;

    void OpenWeaponPanel();
    void RefreshAccessoryData();
    List<Ref<WeaponDataComponent>> weaponComponentList = New;  // the strongest last
};
