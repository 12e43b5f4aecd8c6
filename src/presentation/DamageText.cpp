#include "presentation/DamageText.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(DamageText);
