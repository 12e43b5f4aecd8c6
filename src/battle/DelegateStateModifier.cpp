/*
 * Finds the state's row by StateType, logging and returning null for an unknown name, and answers
 * null for the operation, since none stands behind the state.
 */
#include "battle/DelegateStateModifier.h"

#include "battle/StateData.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "skill/operations/OperationInfo.h"

Shared<StateData> DelegateStateModifier::GetStateData() {
    const Shared<StateData> row = GameRoot::instance->StateDataContainer.get(StateType);
    if (!row) DebugLog::Log("State Null : " + StateType);
    return row;
}
Shared<OperationInfo> DelegateStateModifier::GetOperationInfo() {
    return nullptr;
}
