#include "presentation/EffectSystem.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(EffectSystem);
