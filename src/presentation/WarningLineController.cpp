#include "presentation/WarningLineController.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(WarningLineController);
