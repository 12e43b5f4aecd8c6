#include "skill/operations/OperationController.h"

#include "platform/NotBuilt.h"

void OperationController::UpdateOperationController(int) {
    NOT_BUILT("OperationController::UpdateOperationController");
}
void OperationController::Clear(bool, bool) {
    NOT_BUILT("OperationController::Clear");
}
Shared<OperationInfo> OperationController::GetOperationInfo(int64_t) {
    NOT_BUILT("OperationController::GetOperationInfo");
    return nullptr;
}
bool OperationController::RemoveOperationInfo(int64_t) {
    NOT_BUILT("OperationController::RemoveOperationInfo");
    return false;
}
int OperationController::RemoveOperationOfFiredCreature(int, bool, int, int) {
    NOT_BUILT("OperationController::RemoveOperationOfFiredCreature");
    return 0;
}
List<Shared<OperationInfo>> OperationController::FindBreakOperation(int) {
    NOT_BUILT("OperationController::FindBreakOperation");
    return New;
}
