#include "stage/LoadingSystem.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(LoadingSystem);
