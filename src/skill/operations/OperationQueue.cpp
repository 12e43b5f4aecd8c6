#include "skill/operations/OperationQueue.h"

#include "platform/NotBuilt.h"

void OperationQueue::ReleaseOperationInfo(const Shared<OperationInfo>&) {
    NOT_BUILT("OperationQueue::ReleaseOperationInfo");
}
void OperationQueue::UpdateQueue(int) {
    NOT_BUILT("OperationQueue::UpdateQueue");
}
bool OperationQueue::CancelReserve(int, int) {
    NOT_BUILT("OperationQueue::CancelReserve");
    return false;
}
