#pragma once
#include <string>

#include "core/base/Dictionary.h"
#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/RowTemplate.h"
#include "presentation/AudioComponent.h"
#include "presentation/IdleQueue.h"

class AudioClip;

/// Plays the short sounds of effects and of the user interface, each path at most once within a tenth of a
/// second.
class AudioComponentPool : public Component {
public:
    static inline Static<Ref<AudioComponentPool>> Instance;
    /// The clips of all paths that were ever heard.
    static inline Static<Dictionary<std::string, Shared<AudioClip>>> SoundListDictionary = New;

    bool MuteEffect = false;
    bool MuteUI = false;

    void describe(ComponentType& type);

    /// Of an effect: who asks for it gives it back. None when it isn't heard.
    Ref<::AudioComponent> SpawnComponent(const std::string& SoundPath, bool isLoop);
    void Return(const Ref<::AudioComponent>& component);
    void Return(const Ref<::AudioComponent>& component, float seconds);
    /// Of the user interface. _durationTime is how long a loop lasts.
    void SpawnUISound(const std::string& SoundPath, bool isLoop, float _durationTime);

    // Once, where there is a pool to play it.
    static void PlayEffectSound(const std::string& path);
    static void PlayUISound(const std::string& path);

protected:
    void onCreated() override;

private:
    using Players = IdleQueue<::AudioComponent>;

    bool CanPlay(const std::string& path, bool isMuted) const;
    /// None when there is no such sound.
    Ref<::AudioComponent> Play(Players& idle, const RowTemplate<::AudioComponent>& original,
                               const std::string& path, bool isLoop);
    Routine ReturnLater(Ref<::AudioComponent> component, float seconds);
    Routine ReturnUI(Ref<::AudioComponent> component, float seconds);
    Routine HoldPath(std::string path);

    RowTemplate<::AudioComponent> AudioComponent, AudioComponentUI;
    Players Queue{10}, QueueUI{10};
    List<std::string> tempAudioList = New;  // started just now
};
