/*
 * The one method here only invokes NOT_BUILT with its own name.
 */
#include "stage/CampaignSweepRewardContainer.h"

#include "platform/NotBuilt.h"

void CampaignSweepRewardContainer::InitManager() {
    NOT_BUILT("CampaignSweepRewardContainer::InitManager");
}
