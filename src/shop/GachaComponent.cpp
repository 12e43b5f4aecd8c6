/*
 * Applies COMPONENT to the panel and answers false to its three questions, whichever draw
 * GachaType names.
 */
#include "shop/GachaComponent.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(GachaComponent);

bool GachaComponent::CanSimpleGacha() {
    NOT_BUILT("GachaComponent::CanSimpleGacha");
    return false;
}
bool GachaComponent::CanBundleGacha() {
    NOT_BUILT("GachaComponent::CanBundleGacha");
    return false;
}
bool GachaComponent::CanADsGacha() {
    NOT_BUILT("GachaComponent::CanADsGacha");
    return false;
}
