#include "skill/operations/OperationQueue.h"

#include "platform/NotBuilt.h"
#include "skill/operations/ReservedOperationInfo.h"

Shared<OperationInfo> OperationQueue::Add(const Shared<FiredOperationInfo>&, int) {
    NOT_BUILT("OperationQueue::Add");
    return nullptr;
}
Shared<OperationInfo> OperationQueue::Create(const Shared<FiredOperationInfo>&, const Ref<BattleCreature>&,
                                             int64_t) {
    NOT_BUILT("OperationQueue::Create");
    return nullptr;
}
void OperationQueue::UpdateQueue(int) {
    NOT_BUILT("OperationQueue::UpdateQueue");
}

bool OperationQueue::CancelReserve(int64_t) {
    NOT_BUILT("OperationQueue::CancelReserve");
    return false;
}
bool OperationQueue::CancelReserve(int, int) {
    return false;
}
void OperationQueue::Clear() {
    NOT_BUILT("OperationQueue::Clear");
}

int OperationQueue::GetDistanceDelayMs(const Ref<BattleCreature>&, const Ref<BattleCreature>&, int, int) {
    NOT_BUILT("OperationQueue::GetDistanceDelayMs");
    return 0;
}
int OperationQueue::GetDistanceDelayMs(Utility::Vector3, const Ref<BattleCreature>&, int, int) {
    NOT_BUILT("OperationQueue::GetDistanceDelayMs");
    return 0;
}

void OperationQueue::AddPendingReleaseOperation(const Shared<OperationInfo>&) {
    NOT_BUILT("OperationQueue::AddPendingReleaseOperation");
}
void OperationQueue::ReleaseOperationInfo(const Shared<OperationInfo>&) {
    NOT_BUILT("OperationQueue::ReleaseOperationInfo");
}
