/*
 * Registers the options page and adds no behaviour to it.
 */
#include "ui/GameOptionPanel.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(GameOptionPanel);
