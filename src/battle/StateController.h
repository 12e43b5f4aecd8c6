#pragma once
#include <functional>
#include <string>

#include "core/base/List.h"
#include "core/base/Ref.h"

class BattleCreature;
class IStateDurationModifier;
class IStateModifier;
class IStateObserver;
struct SkillData;
struct StateData;
enum class StateFlag : int32_t;

/// The states of one creature, in the order in which they came.
class StateController {
public:
    enum class AddModifierResult : int32_t { Success, Fail, Immune, ImmuneAndCancel, LongerModifierExist };
    /// The operation that brought the state ends at once.
    static bool CancelsOperation(AddModifierResult result);

    explicit StateController(BattleCreature& owner) : Owner(owner) {}

    BattleCreature& Owner;

    /// Once every battle step: drops what is no longer valid.
    void Update() { RemoveInvalidModifier(); }
    /// The holder died: only sticky states stay.
    void Clear() { ClearModifier(); }

    AddModifierResult AddModifier(const Ref<IStateModifier>& stateModifier, int addStackCount);
    /// Ends its operation too.
    bool RemoveModifier(const Ref<IStateModifier>& stateModifier, bool RemoveByDead);
    bool HasModifier(const Ref<IStateModifier>& stateModifier) const;
    Ref<IStateModifier> PopStateOfFiredCreature(const std::string& stateType,
                                                const Ref<BattleCreature>& firedCreature);
    /// Up to maxCount of them, 0 for all; gives back how many.
    int RemoveState(const std::string& stateType, int maxCount);
    int ClearState(const std::string& stateType) { return RemoveState(stateType, 0); }
    int RemoveNegativeState();
    int RemovePositiveState();
    void ChangeModifierStateCount(const std::string& stateType, const Ref<BattleCreature>& firedCreature,
                                  int count);
    void ClearModifier();
    /// For whoever changed a state's stacks.
    void OnStateChanged(const Ref<IStateModifier>& stateModifier);

    void AddDurationModifier(const Ref<IStateDurationModifier>& modifier);
    void RemoveDurationModifier(const Ref<IStateDurationModifier>& modifier);
    int GetAddedStateDurationMs(const std::string& stateType, bool checkFiredCreature) const;
    int GetMultedStateDurationMs(const std::string& stateType, bool checkFiredCreature) const;

    void AddStateObserver(const Ref<IStateObserver>& observer);
    bool RemoveStateObserver(const Ref<IStateObserver>& observer);
    void AnnounceStateChangedToObserver(const std::string& stateType);

    /// cancel: one of the immunities also ends the operation.
    bool IsImmuneToState(const std::string& stateType, bool& cancel) const;
    bool IsImmuneToState(const std::string& stateType) const;
    bool IsImmuneCc() const;
    bool IsImmuneToAttack() const;

    bool HasState(const std::string& stateType) const { return IsInState(stateType); }
    bool IsInState(const std::string& stateType) const;
    /// True when none are named.
    bool IsInAnyState(const List<std::string>& stateTypes) const;
    bool IsInCcState() const;
    bool CannotMoveState() const;
    /// No state forbids the skill.
    bool CheckSkillState(const Shared<SkillData>& skillData, bool isBaseAttack) const;
    bool CanBeTargetedState(const Ref<BattleCreature>& firedCreature) const;
    bool CanBeTargetedStateByEnemy() const;

    List<std::string> GetAllStateType() const;
    List<Ref<IStateModifier>> GetAllStateModifier(const std::string& stateType) const;
    /// None when there is none.
    List<Ref<IStateModifier>> GetAllStateModifier(const std::function<bool(IStateModifier&)>& test) const;
    Ref<IStateModifier> GetStateOfFiredCreature(const std::string& stateType,
                                                const Ref<BattleCreature>& firedCreature) const;
    /// Of all who fired it, or of one.
    int GetStateStackCount(const std::string& stateType, const Ref<BattleCreature>& firedCreature) const;
    int GetStateMaxStackCount(const std::string& stateType, const Ref<BattleCreature>& firedCreature) const;
    int GetNegativeStateCount() const;
    bool GetModifiedStateValue(const std::string& stateType, StateFlag flag, bool otherwise) const;
    int GetModifiedStateValue(const std::string& stateType, StateFlag flag, int otherwise) const;
    bool CheckAnyState(const std::function<bool(IStateModifier&)>& test) const;
    bool CheckAnyState(
        const std::function<bool(const Ref<BattleCreature>& firedCreature, const StateData&)>& test) const;

private:
    void RemoveInvalidModifier();
    int RemoveAll(const List<Ref<IStateModifier>>& states);
    int SumOfDurations(const std::string& stateType, bool checkFiredCreature,
                       int (IStateDurationModifier::*part)()) const;

    List<Ref<IStateModifier>> stateModifierList = New;
    List<Ref<IStateModifier>> invalidList = New;
    List<Ref<IStateDurationModifier>> stateDurationModifierList = New;
    List<Ref<IStateObserver>> stateObserverListHolder = New;
};
