/*
 * Passes the method's name to NOT_BUILT and leaves pendingReleaseList unchanged.
 */
#include "skill/OperationQueue.h"

#include "platform/NotBuilt.h"

void OperationQueue::ReleaseOperationInfo(const Shared<OperationInfo>&) {
    NOT_BUILT("OperationQueue::ReleaseOperationInfo");
}
