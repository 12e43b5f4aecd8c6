/*
 * Runs the part of an operation's life that doesn't depend on its type. Init finds the state's
 * row, Begin attaches the state to the holder, Tick follows the condition and the skill's level,
 * and End takes the state away again. Each step then hands over to the type's own hook. Init must
 * come first, as the others rely on OperationInfo and stateData.
 */
#include "skill/operations/BaseOperationRuntime.h"

#include "battle/BattleCreature.h"
#include "battle/StateController.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "skill/operations/OperationConditionFactory.h"

void BaseOperationRuntime::Init(const Shared<::OperationInfo>& operationInfo) {
    OperationInfo = operationInfo;
    if (const std::string type = GetStateType(); !type.empty()) {
        stateData = GameRoot::instance->StateDataContainer.get(type);
        if (!stateData) DebugLog::LogError("State 데이터 없음" + type);
    }
    OnInit();
}

void BaseOperationRuntime::Begin() {
    // Set before the state and the hook, so that both already find the right value.
    isEnable = MeetsWatchedCondition();
    if (stateData) {
        const auto result = OperationInfo->Creature->StateController->AddModifier(this, GetAddStateCount());
        // A state that is turned down takes the whole operation with it, and OnBegin is never
        // reached.
        if (StateController::CancelsOperation(result)) return OperationInfo->Withdraw();
        if (!OperationInfo->Runtime) return;  // it ended as its state took hold
    }
    if (OperationInfo->FiredInfo) OnBegin();
}
void BaseOperationRuntime::End() {
    if (stateData) OperationInfo->Creature->StateController->RemoveModifier(this, false);
    OnEnd();
}
void BaseOperationRuntime::Tick() {
    WatchCondition();
    UpdateSkillLevel();
    OnTick();
}

bool BaseOperationRuntime::MeetsWatchedCondition() const {
    const Shared<OperationData> data = OperationInfo->OperationData();
    if (!data || data->ConditionType == OperationConditionType::None ||
        !OperationInfo->HasOperationFlag(OperationFlag::WatchCondition)) {
        // An operation that watches nothing counts as met and stays enabled.
        return true;
    }
    return GameRoot::instance->OperationConditionFactory->MeetCondition(
        data->ConditionType, OperationInfo->FiredInfo, OperationInfo->Creature, data->ConditionValues,
        data->ReverseCheck);
}
void BaseOperationRuntime::WatchCondition() {
    const bool isMet = MeetsWatchedCondition();
    // Acts on a change alone, so a condition that stays the same costs no recalculation.
    if (isMet == isEnable) return;
    isEnable = isMet;
    if (!isMet && OperationInfo->HasOperationFlag(OperationFlag::ExpireOnConditionFail)) {
        OperationInfo->Withdraw();
    } else {
        RecalculateOperationValue();
    }
}
void BaseOperationRuntime::UpdateSkillLevel() {
    const Ref<BattleCreature> firer = OperationInfo->FiredCreature();
    if (!firer || !OperationInfo->HasOperationFlag(OperationFlag::UpdateSkillLevel)) return;
    // FiredInfo is shared by what came of the same firing, so the new level reaches those
    // operations as well.
    OperationInfo->FiredInfo->SkillLevel = firer->GetUserSkillLevel(OperationInfo->SkillIndex());
    RecalculateOperationValue();
}

void BaseOperationRuntime::SetStackCount(int stackCount) {
    OperationInfo->StackCount = stackCount;
    // Called after the count is stored, so the hook reads the new one.
    OnStackCountChanged();
}
