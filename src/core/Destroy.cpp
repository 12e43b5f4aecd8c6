/*
 * Offers DestroyThis as an operation that destroys the object carrying the component.
 */
#include "core/Destroy.h"

#include "platform/SceneObject.h"

COMPONENT(Destroy);
void Destroy::describe(ComponentType& type) {
    type.OPERATIONS(DestroyThis);
}

void Destroy::DestroyThis() {
    SceneObject::destroy(&object());
}
