/*
 * Gives the event calls bodies that pass their names to NOT_BUILT. The red dot check then answers
 * false for every kind of event.
 */
#include "quests/EventDataContainer.h"

#include "platform/NotBuilt.h"

void EventDataContainer::InitEventManager() {
    NOT_BUILT("EventDataContainer::InitEventManager");
}
void EventDataContainer::CheckNeedDefaultUserData() {
    NOT_BUILT("EventDataContainer::CheckNeedDefaultUserData");
}
void EventDataContainer::ResetEventData() {
    NOT_BUILT("EventDataContainer::ResetEventData");
}
bool EventDataContainer::CheckEventRedDot(EventDataType) {
    NOT_BUILT("EventDataContainer::CheckEventRedDot");
    return false;
}
