/*
 * Declares the marker template as a reference and the four marker sprites as fields of the
 * component.
 */
#include "presentation/MinimapController.h"

#include "platform/SceneObject.h"
#include "platform/Sprite.h"
#include "platform/SpriteRenderer.h"

COMPONENT(MinimapController);

void MinimapController::describe(ComponentType& type) {
    type.REFERENCES(MarkerObject);
    type.FIELDS(playerMarker, friend1Marker, enemyMarker, eliteMarker);
}
