/*
 * Plays sounds on players taken from two idle queues, one for effects and one for the user
 * interface. A request passes CanPlay, then Play finds the clip, takes a player and starts
 * HoldPath, which bars the path for a tenth of a second. Players of the user interface go back by
 * themselves through ReturnUI, those of effects when Return is called for them.
 */
#include "presentation/AudioComponentPool.h"

#include "core/ResourcesManager.h"
#include "platform/AudioClip.h"
#include "platform/SceneObject.h"
#include "stage/LoadingSystem.h"

COMPONENT(AudioComponentPool);

void AudioComponentPool::describe(ComponentType& type) {
    type.REFERENCES(AudioComponent, AudioComponentUI);
}
void AudioComponentPool::onCreated() {
    Instance = this;
}

Ref<AudioComponent> AudioComponentPool::SpawnComponent(const std::string& SoundPath, bool isLoop) {
    return CanPlay(SoundPath, MuteEffect) ? Play(Queue, AudioComponent, SoundPath, isLoop) : nullptr;
}
void AudioComponentPool::SpawnUISound(const std::string& SoundPath, bool isLoop, float _durationTime) {
    if (!CanPlay(SoundPath, MuteUI)) return;
    const Ref<::AudioComponent> player = Play(QueueUI, AudioComponentUI, SoundPath, isLoop);
    if (!player) return;
    // A loop has no end of its own, so the given time counts; otherwise it is the clip's length.
    // Play has stored the clip by now, so the lookup finds it.
    startRoutine(ReturnUI(player, isLoop ? _durationTime : SoundListDictionary->at(SoundPath)->length));
}

bool AudioComponentPool::CanPlay(const std::string& path, bool isMuted) const {
    // Both kinds of sound share tempAudioList, so a path just started as an effect is refused for
    // the user interface too.
    return !LoadingSystem::_StartLoading && !isMuted && !tempAudioList.contains(path);
}

Ref<AudioComponent> AudioComponentPool::Play(Players& idle, const RowTemplate<::AudioComponent>& original,
                                             const std::string& path, bool isLoop) {
    Shared<AudioClip> clip = SoundListDictionary->get(path);
    if (!clip) {
        clip = ResourcesManager::instance->LoadAudio(path);
        // A failed load isn't stored, so the next request for the path tries again.
        if (!clip) return nullptr;
        SoundListDictionary->set(path, clip);
    }
    const Ref<::AudioComponent> player = idle.take(original, object());
    player->PlayAudio(clip, isLoop);
    startRoutine(HoldPath(path));
    return player;
}

// The path is taken by value because the routine is still waiting when the caller's string may be
// gone.
Routine AudioComponentPool::HoldPath(std::string path) {
    tempAudioList.add(path);
    co_await Wait{0.1f};
    tempAudioList.remove(path);
}

void AudioComponentPool::Return(const Ref<::AudioComponent>& component) {
    Queue.giveBack(component, object());
}
void AudioComponentPool::Return(const Ref<::AudioComponent>& component, float seconds) {
    startRoutine(ReturnLater(component, seconds));
}
Routine AudioComponentPool::ReturnLater(Ref<::AudioComponent> component, float seconds) {
    co_await Wait{seconds};
    Return(component);
}
Routine AudioComponentPool::ReturnUI(Ref<::AudioComponent> component, float seconds) {
    co_await Wait{seconds};
    QueueUI.giveBack(component, object());
}

void AudioComponentPool::PlayEffectSound(const std::string& path) {
    const Ref<AudioComponentPool> pool = Instance;
    if (!pool) return;
    if (const auto player = pool->SpawnComponent(path, false)) pool->Return(player, 1);
}
void AudioComponentPool::PlayUISound(const std::string& path) {
    if (Instance) Instance->SpawnUISound(path, false, 1);
}
