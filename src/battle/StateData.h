#pragma once
#include <string>

#include "core/base/Enum.h"

class BattleCreature;
class Shape;

/// What a state allows and what it counts as.
FLAG_ENUM(StateFlag, None = 0, CanMove = 1 << 0, CanSkill = 1 << 1, CanBaseAttack = 1 << 2,
          CanBeTargetedByEnemy = 1 << 3, CanBeTargetedByAlly = 1 << 4, CanBeCc = 1 << 5,
          CanBeDamaged = 1 << 6, IsPositive = 1 << 7, IsNegative = 1 << 8, IsCc = 1 << 9, MaxStack = 1 << 10,
          IsSticky = 1 << 11)

/// One kind of state.
struct StateData {
    std::string StateType;
    std::string Group;
    int MaxStack = 0;
    bool CanMove = false;
    bool CanSkill = false;
    bool CanBaseAttack = false;
    bool CanBeTargetedByAlly = false;
    bool CanBeTargetedByEnemy = false;
    bool CanBeCc = false;
    bool CanBeDamaged = false;
    bool IsPositive = false;
    bool IsNegative = false;
    bool IsCc = false;
    int CcPower = 0;        // what it takes off a boss's gauge
    bool IsSticky = false;  // outlives its holder's death
    std::string DurationRuleType;
    void describe(Shape& shape);

    StateFlag GetStateFlag() const;
    /// The row is all that the flag names. What says who may target the holder is not looked at.
    bool HasFlag(StateFlag flag) const;
    /// By the team of the creature that wants to.
    bool CanBeTargeted(const BattleCreature& firedCreature, const BattleCreature& holder) const;

private:
    mutable bool _stateFlagInitialized = false;
    mutable StateFlag _stateFlag = StateFlag::None;
};
