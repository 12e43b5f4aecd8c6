/*
 * Hands UIMoonController to COMPONENT and defines its two methods for the moon, which both go to
 * NOT_BUILT.
 */
#include "growth/character/UIMoonController.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(UIMoonController);

void UIMoonController::UpdateMoonActive() {
    NOT_BUILT("UIMoonController::UpdateMoonActive");
}
void UIMoonController::StartUpgradeMoon() {
    NOT_BUILT("UIMoonController::StartUpgradeMoon");
}
