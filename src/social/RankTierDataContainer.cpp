/*
 * Holds the container's start-up call, whose body just invokes NOT_BUILT.
 */
#include "social/RankTierDataContainer.h"

#include "platform/NotBuilt.h"

void RankTierDataContainer::InitManager() {
    NOT_BUILT("RankTierDataContainer::InitManager");
}
