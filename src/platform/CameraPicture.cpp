/*
 * Hands the camera's sprite to the image once, on creation; that also takes the camera off the
 * screen.
 */
#include "platform/CameraPicture.h"

#include "platform/Camera.h"
#include "platform/Image.h"
#include "platform/SceneObject.h"

COMPONENT(CameraPicture);

void CameraPicture::describe(ComponentType& type) {
    type.REFERENCES(_camera);
}

void CameraPicture::onCreated() {
    object().get<Image>()->sprite = _camera->picture();
}
