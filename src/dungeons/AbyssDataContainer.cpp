/*
 * Hands out the two abyss tables, keyed by int; both methods pass NOT_BUILT and return New.
 */
#include "dungeons/AbyssDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<AbyssData>> AbyssDataContainer::AddData() {
    NOT_BUILT("AbyssDataContainer::AddData");
    return New;
}
Dictionary<int, Shared<AbyssRewardBoxData>> AbyssDataContainer::AddData2() {
    NOT_BUILT("AbyssDataContainer::AddData2");
    return New;
}
