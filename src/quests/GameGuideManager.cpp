/*
 * Applies COMPONENT to the guide's banner and defines no methods.
 */
#include "quests/GameGuideManager.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(GameGuideManager);
