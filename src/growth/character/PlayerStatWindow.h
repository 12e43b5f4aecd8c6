/*
 * Declares the window with its shared instance and the components it refers to.
 */
#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

class MoonBlessComponent;
class PlayerLevelUpComponent;

/// The hero's window.
class PlayerStatWindow : public Component {
public:
    static inline Static<Ref<PlayerStatWindow>> instance;
    // The leading colons pick the class, because the field bears the same name.
    Ref<::PlayerLevelUpComponent> PlayerLevelUpComponent;
    List<Ref<MoonBlessComponent>> MoonBlessComponentList = New;
    void SetMoonBlessPanel();
};
