#include "presentation/BattleFieldMapController.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(BattleFieldMapController);

Routine BattleFieldMapController::SetBreakTime() {
    NOT_BUILT("BattleFieldMapController::SetBreakTime");
    co_return;
}
Routine BattleFieldMapController::EndBreakTime() {
    NOT_BUILT("BattleFieldMapController::EndBreakTime");
    co_return;
}
