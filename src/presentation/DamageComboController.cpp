#include "presentation/DamageComboController.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(DamageComboController);

void DamageComboController::AddHitCount() {
    NOT_BUILT("DamageComboController::AddHitCount");
}
