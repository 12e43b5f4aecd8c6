/*
 * Describes the rows of the state table and answers what a state permits. The bool columns are
 * folded into one flag word on first use, and HasFlag tests against that word. Targeting is
 * answered apart, by team, straight from the columns.
 */
#include "battle/StateData.h"

#include "battle/BattleCreature.h"
#include "core/base/Record.h"

static const Table<StateData> table("StateTable");

void StateData::describe(Shape& shape) {
    shape.FIELDS(StateType, Group, MaxStack, CanMove, CanSkill, CanBaseAttack, CanBeTargetedByAlly,
                 CanBeTargetedByEnemy, CanBeCc, CanBeDamaged, IsPositive, IsNegative, IsCc, CcPower, IsSticky,
                 DurationRuleType);
    shape.key(StateType);
}

StateFlag StateData::GetStateFlag() const {
    // The flags are built once per row and kept, so a column changed after the first call no
    // longer shows in them.
    if (_stateFlagInitialized) return _stateFlag;
    const std::pair<bool, StateFlag> columns[] = {{CanMove, StateFlag::CanMove},
                                                  {CanSkill, StateFlag::CanSkill},
                                                  {CanBaseAttack, StateFlag::CanBaseAttack},
                                                  {CanBeTargetedByEnemy, StateFlag::CanBeTargetedByEnemy},
                                                  {CanBeTargetedByAlly, StateFlag::CanBeTargetedByAlly},
                                                  {CanBeCc, StateFlag::CanBeCc},
                                                  {CanBeDamaged, StateFlag::CanBeDamaged},
                                                  {IsPositive, StateFlag::IsPositive},
                                                  {IsNegative, StateFlag::IsNegative},
                                                  {IsCc, StateFlag::IsCc},
                                                  {IsSticky, StateFlag::IsSticky}};
    for (const auto& [isSet, flag] : columns) {
        if (isSet) _stateFlag |= flag;
    }
    _stateFlagInitialized = true;
    return _stateFlag;
}

bool StateData::HasFlag(StateFlag flag) const {
    // Needed before the mask below: with no bits asked, the comparison would give true.
    if (flag == StateFlag::None) return false;
    constexpr StateFlag Targeting =
        StateFlag::CanBeTargetedByEnemy | StateFlag::CanBeTargetedByAlly | StateFlag::MaxStack;
    // No column sets MaxStack, so leaving it in would fail the test. IsCc | CanBeTargetedByEnemy,
    // 512 + 8, comes down to 512: IsCc alone decides.
    const int32_t asked = numberOf(flag) & ~numberOf(Targeting);
    return (numberOf(GetStateFlag()) & asked) == asked;
}

bool StateData::CanBeTargeted(const BattleCreature& firedCreature, const BattleCreature& holder) const {
    return firedCreature.TeamType == holder.TeamType ? CanBeTargetedByAlly : CanBeTargetedByEnemy;
}
