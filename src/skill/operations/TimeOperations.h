#pragma once
#include "battle/IStateModifier.h"
#include "skill/operations/BaseOperationRuntime.h"

/// Changes cooldowns that run, once. Values: skill (0: all in the player's slots), change, element of those.
class ModCoolTime : public BaseOperationRuntime {
public:
    /// isRatio: in thousandths of the whole cooldown.
    explicit ModCoolTime(bool isRatio) : _isRatio(isRatio) {}

protected:
    void OnBegin() override;

private:
    bool _isRatio;
};

/// States that begin meanwhile last longer or shorter. Values: states like "Stun|Frozen", change, flags of
/// more states, true for those that its holder brings to others.
class ModStateTime : public BaseOperationRuntime, public IStateDurationModifier {
public:
    /// isRatio: by thousandths.
    explicit ModStateTime(bool isRatio) : _isRatio(isRatio) {}

    using BaseOperationRuntime::GetStateType;
    List<std::string> GetStateType() override { return OperationInfo->GetValueStrings(0, '|'); }
    StateFlag GetStateFlag() override;
    int GetAddedDurationMs() override { return _isRatio ? 0 : OperationInfo->GetValueInt(1); }
    int GetMultedDurationMs() override { return _isRatio ? OperationInfo->GetValueInt(1) : 0; }
    ImmuneResult IsImmune() override { return ImmuneResult::None; }
    bool CheckFiredCreature() override { return OperationInfo->GetValueBool(3); }

protected:
    void OnBegin() override;
    void OnEnd() override;

private:
    bool _isRatio;
};
