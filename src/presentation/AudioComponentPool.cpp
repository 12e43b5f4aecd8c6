#include "presentation/AudioComponentPool.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(AudioComponentPool);
