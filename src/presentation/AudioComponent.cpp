/*
 * Plays one clip at a time on a source that is set in the template or else taken from the same
 * object on creation, and starts nothing while GameManager::GameStart is false.
 */
#include "presentation/AudioComponent.h"

#include "core/GameManager.h"
#include "platform/SceneObject.h"
#include "platform/Sound.h"

COMPONENT(AudioComponent);

void AudioComponent::describe(ComponentType& type) {
    type.OPTIONAL(AudioSource);
}
void AudioComponent::onCreated() {
    if (!AudioSource) AudioSource = object().get<Source>();
}
void AudioComponent::PlayAudio(const Shared<AudioClip>& audioClip, bool isLoop) {
    if (!GameManager::GameStart) return;
    AudioSource->clip = audioClip;
    AudioSource->loop = isLoop;
    AudioSource->play();
}
