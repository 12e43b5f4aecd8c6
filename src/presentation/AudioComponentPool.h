#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// Plays the sounds of effects and of the user interface.
class AudioComponentPool : public Component {
public:
    static inline Static<Ref<AudioComponentPool>> Instance;
    bool MuteEffect = false;
    bool MuteUI = false;
};
