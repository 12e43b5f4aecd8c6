/*
 * Hands WeaponInfoWindow to COMPONENT and defines the static ApplyWeaponCollectionOption, which
 * goes to NOT_BUILT.
 */
#include "growth/equipment/WeaponInfoWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(WeaponInfoWindow);

void WeaponInfoWindow::ApplyWeaponCollectionOption(const Shared<WeaponData>&) {
    NOT_BUILT("WeaponInfoWindow::ApplyWeaponCollectionOption");
}
