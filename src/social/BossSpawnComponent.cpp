/*
 * Holds the component's kill score entry point, whose body just invokes NOT_BUILT.
 */
#include "social/BossSpawnComponent.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(BossSpawnComponent);

void BossSpawnComponent::AddKillScore(bool) {
    NOT_BUILT("BossSpawnComponent::AddKillScore");
}
