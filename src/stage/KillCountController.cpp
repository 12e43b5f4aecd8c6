#include "stage/KillCountController.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(KillCountController);

void KillCountController::AddGlobalKillCount(int) {
    NOT_BUILT("KillCountController::AddGlobalKillCount");
}
