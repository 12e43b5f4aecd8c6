/*
 * Registers SceneViewer as a component; its behaviour is what the Component base gives.
 */
#include "ui/SceneViewer.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(SceneViewer);
