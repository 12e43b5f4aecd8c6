/*
 * Hands WeaponDataComponent to COMPONENT and defines UpdateRedDot, which goes to NOT_BUILT.
 */
#include "growth/equipment/WeaponDataComponent.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(WeaponDataComponent);

void WeaponDataComponent::UpdateRedDot(bool, bool) {
    NOT_BUILT("WeaponDataComponent::UpdateRedDot");
}
