#include "presentation/AudioComponentPool.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(AudioComponentPool);

void AudioComponentPool::SpawnUISound(const std::string&, bool, float) {
    NOT_BUILT("AudioComponentPool::SpawnUISound");
}
