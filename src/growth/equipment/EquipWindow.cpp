/*
 * Defines the two EquipWindow methods, for weapons and for accessories, which go to NOT_BUILT.
 */
#include "growth/equipment/EquipWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

void EquipWindow::OpenWeaponPanel() {
    NOT_BUILT("EquipWindow::OpenWeaponPanel");
}
void EquipWindow::RefreshAccessoryData() {
    NOT_BUILT("EquipWindow::RefreshAccessoryData");
}
