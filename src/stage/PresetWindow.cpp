/*
 * Passes the method's name to NOT_BUILT and touches no preset.
 */
#include "stage/PresetWindow.h"

#include "platform/NotBuilt.h"

void PresetWindow::ResetOldPreset() {
    NOT_BUILT("PresetWindow::ResetOldPreset");
}
