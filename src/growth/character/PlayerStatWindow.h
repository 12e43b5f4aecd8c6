#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

class MoonBlessComponent;

/// The hero's window.
class PlayerStatWindow : public Component {
public:
    static inline Static<Ref<PlayerStatWindow>> instance;
    List<Ref<MoonBlessComponent>> MoonBlessComponentList = New;
};
