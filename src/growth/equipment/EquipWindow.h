#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// The window of weapons and accessories.
class EquipWindow : public Component {
public:
    static inline Static<Ref<EquipWindow>> Instance;
    int SelectTab = 0;

    void OpenWeaponPanel();
    void RefreshAccessoryData();
};
