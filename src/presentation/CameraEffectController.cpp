#include "presentation/CameraEffectController.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(CameraEffectController);

void CameraEffectController::StartBreakEffect() {
    NOT_BUILT("CameraEffectController::StartBreakEffect");
}
void CameraEffectController::StartDamageFilter() {
    NOT_BUILT("CameraEffectController::StartDamageFilter");
}
