/*
 * Registers the options window and adds no behaviour to it.
 */
#include "ui/GameOptionWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(GameOptionWindow);
