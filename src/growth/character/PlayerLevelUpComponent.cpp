/*
 * Hands PlayerLevelUpComponent to COMPONENT and defines UpdateExpUI, which goes to NOT_BUILT.
 */
#include "growth/character/PlayerLevelUpComponent.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(PlayerLevelUpComponent);

void PlayerLevelUpComponent::UpdateExpUI() {
    NOT_BUILT("PlayerLevelUpComponent::UpdateExpUI");
}
