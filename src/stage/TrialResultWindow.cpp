/*
 * Registers the window and passes the setter's name to NOT_BUILT; the row is not read.
 */
#include "stage/TrialResultWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(TrialResultWindow);

void TrialResultWindow::SetTrialResultWindow(const Shared<MoonTrialData>&) {
    NOT_BUILT("TrialResultWindow::SetTrialResultWindow");
}
