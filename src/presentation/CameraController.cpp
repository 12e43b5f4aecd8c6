#include "presentation/CameraController.h"

#include "platform/SceneObject.h"

COMPONENT(CameraController);
