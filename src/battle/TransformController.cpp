#include "battle/TransformController.h"

#include "platform/NotBuilt.h"

void TransformController::UpdateTransform(int) {
    NOT_BUILT("TransformController::UpdateTransform");
}
void TransformController::StopMove() {
    NOT_BUILT("TransformController::StopMove");
}
void TransformController::StopPatrolCompleteProcess() {
    NOT_BUILT("TransformController::StopPatrolCompleteProcess");
}
