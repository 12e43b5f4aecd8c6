#include "skill/operations/BaseOperationRuntime.h"

#include "platform/NotBuilt.h"

void BaseOperationRuntime::Init(const Shared<::OperationInfo>& operationInfo) {
    NOT_BUILT("BaseOperationRuntime::Init");
    OperationInfo = operationInfo;
    OnInit();
}
void BaseOperationRuntime::Begin() {
    NOT_BUILT("BaseOperationRuntime::Begin");
    isEnable = true;
    OnBegin();
}
void BaseOperationRuntime::End() {
    OnEnd();
}
void BaseOperationRuntime::Tick() {
    OnTick();
}
void BaseOperationRuntime::SetStackCount(int stackCount) {
    OperationInfo->StackCount = stackCount;
    OnStackCountChanged();
}
