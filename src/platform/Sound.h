#pragma once
#include <string>

#include "core/base/Enum.h"
#include "core/base/Shared.h"
#include "platform/AudioClip.h"
#include "platform/Component.h"

/// What the player sets the volume of.
NAMED_ENUM(SoundGroup, BGM, EffectSound, UISound, Voice)

/// Plays one clip at a time; a new one cuts the old. Hiding its object stops it. Without a clip, or
/// without a sound device, all goes on in silence.
class Source : public Component {
public:
    void describe(ComponentType& type);

    Shared<AudioClip> clip;  // heard from the next play() on
    bool loop = false;
    float volume = 1;
    SoundGroup group = SoundGroup::EffectSound;

    void play();
    void stop();
    bool isPlaying() const;

protected:
    void onHidden() override { stop(); }
};

struct Mixer {
    /// In decibels; -80 and less is silence.
    void setLevel(SoundGroup group, float dB) const;
    float level(SoundGroup group) const;

    /// Until then nothing is heard, and nothing else differs.
    void openDevice() const;
    void closeDevice() const;
};
inline constexpr Mixer mixer;
