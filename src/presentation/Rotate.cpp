/*
 * Adds 100 degrees per second to the upright angle that its object had at the start.
 */
#include "presentation/Rotate.h"

#include "platform/Runtime.h"
#include "platform/SceneObject.h"

COMPONENT(Rotate);

void Rotate::onStarted() {
    angle = object().rotation().degrees();
}
void Rotate::onFrame() {
    angle.y += 100 * Time::frame();
    object().setRotation(angle);
}
