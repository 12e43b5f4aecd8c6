#pragma once
#include "battle/IStateModifier.h"
#include "skill/operations/OperationInfo.h"

/// What all operation types have in common: the condition that is watched, and the state that the operation
/// brings to its holder. A type overrides what it does when the operation begins, ticks and ends:
///
///     class GetHeal : public BaseOperationRuntime {
///         void OnBegin() override;
///     };
///
/// and has a row in OperationRuntimeFactory.cpp. OperationInfo->Creature is the holder.
class BaseOperationRuntime : public Tracked, public IOperationRuntime, public IStateModifier {
public:
    void Init(const Shared<::OperationInfo>& operationInfo) final;
    void Begin() final;
    void End() final;
    void Tick() final;

    int GetSkillIndex() override { return OperationInfo->FiredSkillIndex(); }
    int64_t GetOperationUid() override { return OperationInfo->OperationUid; }
    int GetOperationNo() override { return OperationInfo->OperationNo(); }
    Shared<StateData> GetStateData() override { return stateData; }
    float GetTickedTimeMs() override { return OperationInfo->TickedTimeMs; }
    void SetTickedTimeMs(float tickedTimeMs) override { OperationInfo->TickedTimeMs = tickedTimeMs; }
    int GetStackCount() override { return OperationInfo->StackCount; }
    void SetStackCount(int stackCount) override;
    Ref<BattleCreature> GetFiredCreature() override { return OperationInfo->FiredCreature(); }
    bool IsValid(int64_t mainTimeMs) override { return IsValidState(mainTimeMs); }
    Shared<::OperationInfo> GetOperationInfo() override { return OperationInfo; }
    float GetDurationMs() override { return static_cast<float>(OperationInfo->DurationMs); }
    float GetRemainDurationMs() override {
        return static_cast<float>(OperationInfo->DurationMs - OperationInfo->ElapsedTimeMs);
    }

protected:
    virtual void OnInit() {}
    virtual void OnBegin() {}
    virtual void OnEnd() {}
    virtual void OnTick() {}
    virtual void OnStackCountChanged() {}
    virtual bool IsValidState(int64_t) { return true; }
    /// The key of the state's row, or an empty text.
    virtual std::string GetStateType() const { return OperationInfo->State; }
    /// After a change of the watched condition or of the skill's level.
    virtual void RecalculateOperationValue() {}
    virtual int GetAddStateCount() { return OperationInfo->AddStateCount; }

    Shared<::OperationInfo> OperationInfo;
    bool isEnable = false;  // the watched condition is met
    Shared<StateData> stateData;

private:
    bool MeetsWatchedCondition() const;
    void WatchCondition();
    void UpdateSkillLevel();
};
