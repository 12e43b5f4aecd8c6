#include "skill/operations/OperationController.h"

#include "platform/NotBuilt.h"
#include "skill/operations/OperationInfo.h"

OperationController::~OperationController() {
    for (const auto& operation : DelayedOperationList) operation->Close();
    for (const auto& [uid, operation] : OperationDictionary) operation->Close();
}

OperationResult OperationController::Add(const Shared<OperationInfo>&, int) {
    NOT_BUILT("OperationController::Add");
    return OperationResult::Fail;
}
OperationResult OperationController::Begin(const Shared<OperationInfo>&) {
    NOT_BUILT("OperationController::Begin");
    return OperationResult::Fail;
}
void OperationController::UpdateOperationController(int) {
    NOT_BUILT("OperationController::UpdateOperationController");
}
bool OperationController::RemoveOperationInfo(int64_t) {
    NOT_BUILT("OperationController::RemoveOperationInfo");
    return false;
}
int OperationController::RemoveOperationOfFiredCreature(int, bool, int, int) {
    NOT_BUILT("OperationController::RemoveOperationOfFiredCreature");
    return 0;
}
void OperationController::ClearOperationBySkillIndex(int) {
    NOT_BUILT("OperationController::ClearOperationBySkillIndex");
}
void OperationController::Clear(bool, bool) {
    NOT_BUILT("OperationController::Clear");
}

Shared<OperationInfo> OperationController::GetOperationInfo(int64_t operationUid) const {
    return OperationDictionary.get(operationUid);
}
bool OperationController::HasOperation(int, int) const {
    NOT_BUILT("OperationController::HasOperation");
    return false;
}
List<Shared<OperationInfo>> OperationController::FindBreakOperation(int) {
    NOT_BUILT("OperationController::FindBreakOperation");
    return New;
}
bool OperationController::IsImmuneToCcOperation(const OperationInfo&) {
    NOT_BUILT("OperationController::IsImmuneToCcOperation");
    return false;
}
bool OperationController::CheckOperationHitChance(const OperationInfo&) {
    NOT_BUILT("OperationController::CheckOperationHitChance");
    return false;
}
