#include "battle/DelegateStateModifier.h"

#include "battle/StateData.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "skill/operations/OperationInfo.h"

Shared<StateData> DelegateStateModifier::GetStateData() {
    const auto* row = GameRoot::instance->StateDataContainer.find(StateType);
    if (!row) DebugLog::Log("State Null : " + StateType);
    return row ? *row : nullptr;
}
Shared<OperationInfo> DelegateStateModifier::GetOperationInfo() {
    return nullptr;
}
