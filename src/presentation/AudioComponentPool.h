#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// Plays the sounds of effects and of the user interface.
class AudioComponentPool : public Component {
public:
    static inline Static<Ref<AudioComponentPool>> Instance;
    bool MuteEffect = false;
    bool MuteUI = false;

    void SpawnUISound(const std::string& path, bool isLoop, float durationTime);
    /// Once, where there is a pool to play it.
    static void PlayUISound(const std::string& path) {
        if (Instance) Instance->SpawnUISound(path, false, 1);
    }
};
