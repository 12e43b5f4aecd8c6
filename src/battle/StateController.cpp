/*
 * Keeps the states a creature is under and answers what they let it do. A new state passes the
 * immunity check, takes over the stacks of those it replaces, and is then announced to observers
 * and to the OnState passives. Removal takes a state off the list first, then ends its operation,
 * then tells the observers. The answers come mostly from each state's data row. Duration modifiers
 * are held apart from the states and are consulted for immunity and for changes to durations.
 */
#include "battle/StateController.h"

#include "battle/IStateModifier.h"
#include "battle/StateData.h"
#include "battle/TransformController.h"
#include "battle/TriggerPassives.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Timer.h"
#include "skill/UsingSkillInfo.h"
#include "skill/operations/OperationController.h"
#include "skill/operations/OperationInfo.h"

namespace {
Shared<StateData> rowOf(const std::string& stateType) {
    return GameRoot::instance->StateDataContainer.get(stateType);
}
Shared<StateData> rowOf(const Ref<IStateModifier>& state) {
    return state ? state->GetStateData() : nullptr;
}
// A modifier with a null type list names no state, but can still match by its flags, which the
// callers test themselves.
bool concerns(IStateDurationModifier& modifier, const std::string& stateType) {
    const List<std::string> types = modifier.GetStateType();
    return types && types.contains(stateType);
}

using States = List<Ref<IStateModifier>>;

// Stops at the first row that passes. Null states and states without a row are passed over, so
// they forbid nothing.
template <class Test>
bool anyRow(const States& states, Test test) {
    if (states.isEmpty()) return false;  // as nearly always
    for (const auto& state : states) {
        const Shared<StateData> row = rowOf(state);
        if (row && test(*row)) return true;
    }
    return false;
}
/// Those whose row passes, in their order.
template <class Test>
States statesWith(const States& states, Test test) {
    // A new list each time, so callers can shorten it, or remove states from the controller while
    // walking it.
    States found = New;
    for (const auto& state : states) {
        const Shared<StateData> row = rowOf(state);
        if (row && test(*row)) found.add(state);
    }
    return found;
}
// The returned test holds only a reference to the string, so it must be used while that string
// lives.
auto hasType(const std::string& stateType) {
    return [&stateType](const StateData& row) { return row.StateType == stateType; };
}
}  // namespace

// Plain Immune and Fail give false, though the state was not added in those cases either.
bool StateController::CancelsOperation(AddModifierResult result) {
    return result == AddModifierResult::ImmuneAndCancel || result == AddModifierResult::LongerModifierExist;
}

// ---- States come and go

StateController::AddModifierResult StateController::AddModifier(const Ref<IStateModifier>& stateModifier,
                                                                int addStackCount) {
    const Shared<StateData> row = rowOf(stateModifier);
    if (!row) return AddModifierResult::Fail;
    bool cancel = false;
    // Asked before anything is touched, so a refused state leaves the present ones as they were. A
    // row with an empty type skips the check.
    if (!row->StateType.empty() && IsImmuneToState(row->StateType, cancel)) {
        return cancel ? AddModifierResult::ImmuneAndCancel : AddModifierResult::Immune;
    }

    const Shared<OperationInfo> operation = stateModifier->GetOperationInfo();
    List<Ref<IStateModifier>> replaced = New;
    // With the flag, the new state replaces all states of its type, whoever fired them; otherwise
    // only the one from the same creature. So states of one type from different creatures can
    // stand side by side.
    if (operation && operation->HasOperationFlag(OperationFlag::OverrideAllState)) {
        replaced = GetAllStateModifier(row->StateType);
    } else if (const auto old = GetStateOfFiredCreature(row->StateType, stateModifier->GetFiredCreature())) {
        replaced.add(old);
    }
    int stacks = 0;
    float longest = 0, ticked = 0;
    // Stacks add up and the longest remaining time counts, but the ticked time is that of the last
    // one.
    for (const auto& old : replaced) {
        stacks += old->GetStackCount();
        longest = std::max(longest, old->GetRemainDurationMs());
        ticked = old->GetTickedTimeMs();
    }
    // Must come before the removal below: under the Max rule an old state with 5000 ms left stays
    // when the new one lasts 3000 ms. At equal times the new one wins.
    if (longest > stateModifier->GetDurationMs() && row->DurationRuleType == "Max") {
        return AddModifierResult::LongerModifierExist;
    }
    RemoveAll(replaced);

    // With MaxStack 5, 3 old stacks and 4 added, free is 2 and the result 5. With MaxStack 3 and 4
    // old stacks, free is -1, which brings the result down to 3. An addStackCount below 1 counts
    // as 1.
    const int free = std::max(row->MaxStack, 0) - stacks;  // some add as many as there can be
    stateModifier->SetStackCount(stacks + std::min(std::max(addStackCount, 1), free));
    // Carried over so that renewing a state does not start its ticking afresh; 0 if nothing was
    // replaced.
    stateModifier->SetTickedTimeMs(ticked);
    if (!row->CanSkill) Owner.SkillController->CancelSkill(0);
    if (!row->CanBaseAttack) Owner.SkillController->CancelBaseAttack();
    if (!row->CanMove) Owner.TransformController->StopMove();
    // Listed before the announcement, so that observers and passives asking about the state
    // already find it.
    stateModifierList.add(stateModifier);
    OnStateChanged(stateModifier);
    return AddModifierResult::Success;
}

bool StateController::RemoveModifier(const Ref<IStateModifier>& stateModifier, bool RemoveByDead) {
    const Shared<StateData> row = rowOf(stateModifier);
    if (!row) return false;
    const int64_t operationUid = stateModifier->GetOperationUid();
    // At death a state stays if its row or its operation is sticky. Other removals ignore
    // stickiness.
    if (RemoveByDead) {
        const auto operation = Owner.OperationController->GetOperationInfo(operationUid);
        if (row->IsSticky || (operation && operation->HasOperationFlag(OperationFlag::IsSticky)))
            return false;
    }
    if (!stateModifierList.remove(stateModifier)) return false;
    // The operation, as it ends, asks for this again and finds nothing to do.
    Owner.OperationController->RemoveOperationInfo(operationUid);
    AnnounceStateChangedToObserver(row->StateType);
    return true;
}

// The result counts the states handed in, even those that RemoveModifier turned down. Do not pass
// stateModifierList itself, as it shrinks during the walk.
int StateController::RemoveAll(const List<Ref<IStateModifier>>& states) {
    for (const auto& state : states) RemoveModifier(state, false);
    return states.count();
}

void StateController::RemoveInvalidModifier() {
    if (stateModifierList.isEmpty()) return;
    const int64_t now = GameManager::MainTimer->GetCurrentTimeMs();
    // Gathered first and removed after, because removal changes the list being walked.
    invalidList.clear();
    for (const auto& state : stateModifierList) {
        if (state && !state->IsValid(now)) invalidList.add(state);
    }
    RemoveAll(invalidList);
}

bool StateController::HasModifier(const Ref<IStateModifier>& stateModifier) const {
    return stateModifier && stateModifierList.contains(stateModifier);
}
Ref<IStateModifier> StateController::PopStateOfFiredCreature(const std::string& stateType,
                                                             const Ref<BattleCreature>& firedCreature) {
    // If none is found, RemoveModifier turns the null away and null is returned.
    const auto state = GetStateOfFiredCreature(stateType, firedCreature);
    RemoveModifier(state, false);
    return state;
}
int StateController::RemoveState(const std::string& stateType, int maxCount) {
    const States states = GetAllStateModifier(stateType);
    // A maxCount of 0 or less means no limit. With 2 and five matching states, the first two in
    // list order go.
    if (maxCount > 0 && states.count() > maxCount) states.resize(maxCount);
    return RemoveAll(states);
}
int StateController::RemoveNegativeState() {
    return RemoveAll(statesWith(stateModifierList, [](const StateData& row) { return row.IsNegative; }));
}
int StateController::RemovePositiveState() {
    const States states = statesWith(stateModifierList, [](const StateData& row) { return row.IsPositive; });
    // States whose operation the OperationController does not find are left in place and not
    // counted.
    states.removeIf([this](const auto& state) {
        return !Owner.OperationController->GetOperationInfo(state->GetOperationUid());
    });
    return RemoveAll(states);
}
void StateController::ClearModifier() {
    // Walks a copy, because each removal shortens the real list. Passing true lets sticky states
    // stay.
    for (const auto& state : stateModifierList.copy()) RemoveModifier(state, true);
}

// Spreads count over the matching states in list order, each taking what it can and leaving the
// rest to the next. With -3 and states of 2 and 4 stacks, the first loses 2 and is removed, the
// second loses 1 and keeps 3. Without a firedCreature, states from all creatures take part.
void StateController::ChangeModifierStateCount(const std::string& stateType,
                                               const Ref<BattleCreature>& firedCreature, int count) {
    States states = New;
    if (firedCreature) {
        if (const auto state = GetStateOfFiredCreature(stateType, firedCreature)) states.add(state);
    } else {
        states = GetAllStateModifier(stateType);
    }
    for (const auto& state : states) {
        if (count == 0) return;
        const Shared<StateData> row = rowOf(state);
        if (!row) continue;  // what the last change set off ended it
        const int stacks = state->GetStackCount();
        // A MaxStack below 1 means no limit here.
        const int most = row->MaxStack >= 1 ? row->MaxStack : std::numeric_limits<int>::max();
        // A loss stops at the stacks there are, a gain at the room left. The inner max keeps a
        // positive count from taking stacks away where they already exceed the limit.
        const int change = count < 0 ? std::max(-stacks, count) : std::min(std::max(most - stacks, 0), count);
        if (change == 0) continue;
        count -= change;
        // Losing the last stack tells the observers, but does not set off the OnState passives as
        // a changed count does.
        if (stacks + change < 1) {
            RemoveModifier(state, false);
        } else {
            state->SetStackCount(stacks + change);
            OnStateChanged(state);
        }
    }
}

void StateController::OnStateChanged(const Ref<IStateModifier>& stateModifier) {
    const Shared<StateData> row = rowOf(stateModifier);
    if (!row) return;
    // Whoever is told may end the state.
    const Ref<BattleCreature> firer = stateModifier->GetFiredCreature();
    const int skillIndex = stateModifier->GetSkillIndex();
    AnnounceStateChangedToObserver(row->StateType);
    // Works from values taken before the announcement, since the state may have ended by now; the
    // held row keeps its data alive.
    triggerPassives<OnState>(&Owner, firer, &Owner, skillIndex, [&](OnState& trigger) {
        trigger.StateType = row->StateType;
        trigger.StateGroup = row->Group;
    });
}

// ---- Durations, immunity, observers

void StateController::AddDurationModifier(const Ref<IStateDurationModifier>& modifier) {
    // Null and doubles are not turned away here: the readers skip null, and a modifier added twice
    // counts twice in the sums.
    stateDurationModifierList.add(modifier);
}
void StateController::RemoveDurationModifier(const Ref<IStateDurationModifier>& modifier) {
    stateDurationModifierList.remove(modifier);
}

int StateController::SumOfDurations(const std::string& stateType, bool checkFiredCreature,
                                    int (IStateDurationModifier::*part)()) const {
    const Shared<StateData> row = rowOf(stateType);
    if (!row) return 0;
    int sum = 0;
    for (const auto& modifier : stateDurationModifierList) {
        // The two must be equal, so a modifier counts in the sum for true or in that for false,
        // not in both.
        if (!modifier || modifier->CheckFiredCreature() != checkFiredCreature) continue;
        // One common flag is enough here, while immunity asks for all.
        if (concerns(*modifier, stateType) || ::HasFlag(row->GetStateFlag(), modifier->GetStateFlag())) {
            sum += (*modifier.*part)();
        }
    }
    return sum;
}
int StateController::GetAddedStateDurationMs(const std::string& stateType, bool checkFiredCreature) const {
    return SumOfDurations(stateType, checkFiredCreature, &IStateDurationModifier::GetAddedDurationMs);
}
// The values of several modifiers are summed here too, not multiplied together.
int StateController::GetMultedStateDurationMs(const std::string& stateType, bool checkFiredCreature) const {
    return SumOfDurations(stateType, checkFiredCreature, &IStateDurationModifier::GetMultedDurationMs);
}

bool StateController::IsImmuneToState(const std::string& stateType, bool& cancel) const {
    cancel = false;
    bool isImmune = false;
    const Shared<StateData> row = rowOf(stateType);
    for (const auto& modifier : stateDurationModifierList) {
        const ImmuneResult immunity = modifier ? modifier->IsImmune() : ImmuneResult::None;
        if (immunity == ImmuneResult::None) continue;
        if (!concerns(*modifier, stateType) && !(row && row->HasFlag(modifier->GetStateFlag()))) continue;
        isImmune = true;
        // The loop goes on after a first match, because a later modifier may still ask to cancel,
        // and one such is enough.
        if (immunity == ImmuneResult::ImmuneAndCancel) cancel = true;
    }
    if (isImmune) return true;
    // The skill in use can ignore types as well. cancel stays false then, so AddModifier answers
    // Immune.
    const Shared<UsingSkillInfo> used = Owner.SkillController->UsingSkillInfo;
    return used && used->IgnoreStateTypes && used->IgnoreStateTypes.contains(stateType);
}
bool StateController::IsImmuneToState(const std::string& stateType) const {
    bool cancel;
    return IsImmuneToState(stateType, cancel);
}

void StateController::AddStateObserver(const Ref<IStateObserver>& observer) {
    // Doubles are refused so that an observer is told once per change.
    if (observer && !stateObserverListHolder.contains(observer)) stateObserverListHolder.add(observer);
}
bool StateController::RemoveStateObserver(const Ref<IStateObserver>& observer) {
    return stateObserverListHolder.remove(observer);
}
void StateController::AnnounceStateChangedToObserver(const std::string& stateType) {
    for (const auto& observer : stateObserverListHolder) {
        if (observer) observer->OnStateChanged(stateType);
    }
}

// ---- What the states allow

bool StateController::IsImmuneCc() const {
    return anyRow(stateModifierList, [](const StateData& row) { return !row.CanBeCc; });
}
bool StateController::IsImmuneToAttack() const {
    return anyRow(stateModifierList, [](const StateData& row) { return !row.CanBeDamaged; });
}
bool StateController::IsInState(const std::string& stateType) const {
    return anyRow(stateModifierList, hasType(stateType));
}
bool StateController::IsInAnyState(const List<std::string>& stateTypes) const {
    // Asking for no types counts as a match, even for a creature without states.
    if (!stateTypes || stateTypes.isEmpty()) return true;
    return anyRow(stateModifierList,
                  [&](const StateData& row) { return stateTypes.contains(row.StateType); });
}
bool StateController::IsInCcState() const {
    return anyRow(stateModifierList, [](const StateData& row) { return row.IsCc; });
}
bool StateController::CannotMoveState() const {
    return anyRow(stateModifierList, [](const StateData& row) { return !row.CanMove; });
}
// A null skill is refused whatever the states. Otherwise isBaseAttack picks which permission
// counts, and one forbidding state is enough.
bool StateController::CheckSkillState(const Shared<SkillData>& skillData, bool isBaseAttack) const {
    return skillData && !anyRow(stateModifierList, [&](const StateData& row) {
               return !(isBaseAttack ? row.CanBaseAttack : row.CanSkill);
           });
}
bool StateController::CanBeTargetedState(const Ref<BattleCreature>& firedCreature) const {
    // Without a firing creature the states are not asked and the answer is true.
    return !firedCreature || !anyRow(stateModifierList, [&](const StateData& row) {
        return !row.CanBeTargeted(*firedCreature, Owner);
    });
}
bool StateController::CanBeTargetedStateByEnemy() const {
    return !anyRow(stateModifierList, [](const StateData& row) { return !row.CanBeTargetedByEnemy; });
}

// ---- Which states there are

List<std::string> StateController::GetAllStateType() const {
    List<std::string> types = New;
    for (const auto& state : stateModifierList) {
        const Shared<StateData> row = rowOf(state);
        // States from several creatures can share a type; it is listed once, where it first
        // appears.
        if (row && !types.contains(row->StateType)) types.add(row->StateType);
    }
    return types;
}
List<Ref<IStateModifier>> StateController::GetAllStateModifier(const std::string& stateType) const {
    return statesWith(stateModifierList, hasType(stateType));
}
List<Ref<IStateModifier>> StateController::GetAllStateModifier(
    const std::function<bool(IStateModifier&)>& test) const {
    // Stays null until something passes, so callers must expect a null list, while the overload by
    // type gives an empty one. States without a row are tested too.
    States found;
    for (const auto& state : stateModifierList) {
        if (!state || !test(*state)) continue;
        if (!found) found = New;
        found.add(state);
    }
    return found;
}
Ref<IStateModifier> StateController::GetStateOfFiredCreature(const std::string& stateType,
                                                             const Ref<BattleCreature>& firedCreature) const {
    for (const auto& state : GetAllStateModifier(stateType)) {
        // A null firedCreature finds only states without a firing creature, whereas in
        // GetStateStackCount null takes in all of them.
        if (state->GetFiredCreature() == firedCreature) return state;
    }
    return nullptr;
}
int StateController::GetStateStackCount(const std::string& stateType,
                                        const Ref<BattleCreature>& firedCreature) const {
    int stacks = 0;
    for (const auto& state : GetAllStateModifier(stateType)) {
        if (!firedCreature || state->GetFiredCreature() == firedCreature) stacks += state->GetStackCount();
    }
    return stacks;
}
int StateController::GetStateMaxStackCount(const std::string& stateType, const Ref<BattleCreature>&) const {
    // The int 0 picks the int overload, which ignores the flag and gives the row's MaxStack, or 0
    // when no such state is present.
    return GetModifiedStateValue(stateType, StateFlag::MaxStack, 0);
}
int StateController::GetNegativeStateCount() const {
    // Counts states, not stacks: one state with 5 stacks adds 1.
    return statesWith(stateModifierList, [](const StateData& row) { return row.IsNegative; }).count();
}

bool StateController::GetModifiedStateValue(const std::string& stateType, StateFlag flag,
                                            bool otherwise) const {
    constexpr StateFlag Answered = StateFlag::CanMove | StateFlag::CanSkill | StateFlag::CanBaseAttack |
                                   StateFlag::CanBeCc | StateFlag::CanBeDamaged | StateFlag::IsPositive |
                                   StateFlag::IsNegative | StateFlag::IsCc;
    const States states = GetAllStateModifier(stateType);
    // Flags outside Answered, such as MaxStack, are not looked up and give the caller's default.
    if (states.isEmpty() || !::HasFlag(Answered, flag)) return otherwise;
    // The first state speaks for its type. Its row is there, as GetAllStateModifier keeps only
    // states that have one.
    return rowOf(states[0])->HasFlag(flag);
}
int StateController::GetModifiedStateValue(const std::string& stateType, StateFlag, int otherwise) const {
    const States states = GetAllStateModifier(stateType);
    return states.isEmpty() ? otherwise : rowOf(states[0])->MaxStack;
}
bool StateController::CheckAnyState(const std::function<bool(IStateModifier&)>& test) const {
    for (const auto& state : stateModifierList) {
        // This test also sees states without a row, which the overload below passes over.
        if (state && test(*state)) return true;
    }
    return false;
}
bool StateController::CheckAnyState(
    const std::function<bool(const Ref<BattleCreature>& firedCreature, const StateData&)>& test) const {
    for (const auto& state : stateModifierList) {
        const Shared<StateData> row = rowOf(state);
        if (row && test(state->GetFiredCreature(), *row)) return true;
    }
    return false;
}
