/*
 * Hands MoonBlessComponent to COMPONENT and defines its four methods, each of which passes its own
 * name to NOT_BUILT; in the two checks a return of false follows.
 */
#include "growth/character/MoonBlessComponent.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(MoonBlessComponent);

void MoonBlessComponent::RefreshButtonData() {
    NOT_BUILT("MoonBlessComponent::RefreshButtonData");
}
bool MoonBlessComponent::IsOpened() {
    NOT_BUILT("MoonBlessComponent::IsOpened");
    return false;
}
bool MoonBlessComponent::CheckBlessCondition() {
    NOT_BUILT("MoonBlessComponent::CheckBlessCondition");
    return false;
}
void MoonBlessComponent::SetConditionBlockPanel() {
    NOT_BUILT("MoonBlessComponent::SetConditionBlockPanel");
}
