#pragma once
#include "platform/Component.h"

class AudioClip;
class Source;

/// One player of sounds.
class AudioComponent : public Component {
public:
    void describe(ComponentType& type);

    /// None in the template: the one beside it.
    Ref<Source> AudioSource;

    /// Silent while the server has stopped the game.
    void PlayAudio(const Shared<AudioClip>& audioClip, bool isLoop);

protected:
    void onCreated() override;
};
