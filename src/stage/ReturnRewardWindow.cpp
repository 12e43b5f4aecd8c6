/*
 * Registers the component and adds no behaviour to its class.
 */
#include "stage/ReturnRewardWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(ReturnRewardWindow);
