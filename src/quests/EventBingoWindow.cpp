#include "quests/EventBingoWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(EventBingoWindow);
