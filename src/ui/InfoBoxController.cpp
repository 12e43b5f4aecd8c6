/*
 * Keeps a shared list of the boxes on show, so that opening one closes the others. Each box also
 * hides itself after Delay seconds.
 */
#include "ui/InfoBoxController.h"

#include "platform/SceneObject.h"

COMPONENT(InfoBoxController);

void InfoBoxController::describe(ComponentType& type) {
    type.FIELDS(Delay);
    type.OPERATIONS(SetStaticInfo, ActiveOff);
}

void InfoBoxController::SetStaticInfo() {
    // Read before the loop, which closes this box too if it was open.
    const bool opens = !object().isActive();
    // A copy, because hiding a box takes it out of the shared list during the loop.
    const auto others = InfoBoxControllerList->copy();
    for (const auto& box : others) {
        if (box) box->ActiveOff();
    }
    object().setActive(opens);
}
void InfoBoxController::ActiveOff() {
    object().setActive(false);
}

void InfoBoxController::onShown() {
    InfoBoxControllerList->add(this);
    cancelCall(&InfoBoxController::ActiveOff);
    callLater(&InfoBoxController::ActiveOff, Delay);
}
void InfoBoxController::onHidden() {
    InfoBoxControllerList->remove(this);
    cancelCall(&InfoBoxController::ActiveOff);
}
