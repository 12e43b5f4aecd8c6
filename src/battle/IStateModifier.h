#pragma once
#include <string>

#include "core/base/List.h"
#include "core/base/Ref.h"

class BattleCreature;
struct OperationInfo;
struct StateData;
enum class StateFlag : int32_t;

/// One state on a creature: as a rule the runtime of the operation that brought it.
class IStateModifier {
public:
    virtual ~IStateModifier() = default;
    virtual int GetSkillIndex() = 0;
    virtual int64_t GetOperationUid() = 0;
    virtual int GetOperationNo() = 0;
    /// None when it brings no state.
    virtual Shared<StateData> GetStateData() = 0;
    /// How far it is to its next tick: a state that is renewed keeps its rhythm.
    virtual float GetTickedTimeMs() = 0;
    virtual void SetTickedTimeMs(float tickedTimeMs) = 0;
    virtual int GetStackCount() = 0;
    virtual void SetStackCount(int stackCount) = 0;
    virtual Ref<BattleCreature> GetFiredCreature() = 0;
    /// False: the next battle step takes it away.
    virtual bool IsValid(int64_t mainTimeMs) = 0;
    virtual Shared<OperationInfo> GetOperationInfo() = 0;
    virtual float GetDurationMs() = 0;
    virtual float GetRemainDurationMs() = 0;
};

enum class ImmuneResult : int32_t { None, Immune, ImmuneAndCancel };

/// Changes how long states last, or keeps them off.
class IStateDurationModifier {
public:
    virtual ~IStateDurationModifier() = default;
    /// The types that it concerns, or none.
    virtual List<std::string> GetStateType() = 0;
    virtual StateFlag GetStateFlag() = 0;
    virtual int GetAddedDurationMs() = 0;
    virtual int GetMultedDurationMs() = 0;
    virtual ImmuneResult IsImmune() = 0;
    /// It acts on the states that its holder fires, not on those that the holder receives.
    virtual bool CheckFiredCreature() = 0;
};

class IStateObserver {
public:
    virtual ~IStateObserver() = default;
    virtual void OnStateChanged(const std::string& stateType) = 0;
};
