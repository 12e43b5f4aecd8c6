/*
 * Answers the questions of IStateModifier from plain fields, which whoever creates the state fills
 * in. Operation number, ticked time and durations are fixed at 0, so a zero duration here says
 * nothing about when the state ends. That is decided by IsValid alone.
 */
#pragma once
#include "battle/IStateModifier.h"

/// A state that no operation carries.
class DelegateStateModifier : public Tracked, public IStateModifier {
public:
    std::string StateType;
    int64_t OperationUid = 0;
    int SkillIndex = 0;
    bool Valid = false;
    int64_t ExpireTimeMs = 0;  // of the battle's clock; 0 for never
    Ref<BattleCreature> FiredCreature;
    int StackCount = 0;

    int GetSkillIndex() override { return SkillIndex; }
    int64_t GetOperationUid() override { return OperationUid; }
    int GetOperationNo() override { return 0; }
    Shared<StateData> GetStateData() override;
    float GetTickedTimeMs() override { return 0; }
    void SetTickedTimeMs(float) override {}
    int GetStackCount() override { return StackCount; }
    void SetStackCount(int stackCount) override { StackCount = stackCount; }
    Ref<BattleCreature> GetFiredCreature() override { return FiredCreature; }
    // The end is exclusive: with ExpireTimeMs 5000 the state holds at 4999 and not at 5000.
    // Clearing Valid ends it at once, whatever the time.
    bool IsValid(int64_t mainTimeMs) override {
        return Valid && (ExpireTimeMs <= 0 || mainTimeMs < ExpireTimeMs);
    }
    Shared<OperationInfo> GetOperationInfo() override;
    float GetDurationMs() override { return 0; }
    float GetRemainDurationMs() override { return 0; }
};
