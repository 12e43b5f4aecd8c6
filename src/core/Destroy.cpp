#include "core/Destroy.h"

#include "platform/SceneObject.h"

COMPONENT(Destroy);
void Destroy::describe(ComponentType& type) {
    type.OPERATION(DestroyThis);
}

void Destroy::DestroyThis() {
    SceneObject::destroy(&object());
}
