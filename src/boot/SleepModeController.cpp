/*
 * Registers the sleep page as a component; its start and its end each pass their name to
 * NOT_BUILT.
 */
#include "boot/SleepModeController.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(SleepModeController);

void SleepModeController::GoToSleepMode() {
    NOT_BUILT("SleepModeController::GoToSleepMode");
}
void SleepModeController::SleepModeEnd() {
    NOT_BUILT("SleepModeController::SleepModeEnd");
}
