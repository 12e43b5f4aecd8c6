#pragma once
#include "skill/operations/BaseOperationRuntime.h"

/// Brings the state that has the name of its type. What the state forbids is in the state's row.
class SetStateBase : public BaseOperationRuntime {
protected:
    std::string GetStateType() const override { return nameOf(OperationInfo->Type); }
    void OnBegin() final;
    /// Some types also move their holder, once, when the state has taken hold of it.
    virtual void Move(BattleCreature& attacker, BattleCreature& damaged);
};

/// Value: distance.
class Down : public SetStateBase {
protected:
    void Move(BattleCreature& attacker, BattleCreature& damaged) override;
};
/// Value: distance.
class BossDown : public SetStateBase {
protected:
    void Move(BattleCreature& attacker, BattleCreature& damaged) override;
};
/// Values: distance, direction, ms.
class Knockback : public SetStateBase {
public:
    NAMED_ENUM_IN(KnockbackDirectionType, Radial, View, Projectile)

protected:
    void Move(BattleCreature& attacker, BattleCreature& damaged) override;
};
/// Toward a point, but not into the circle around it. Values: distance, ms, how far beyond its center the
/// point lies, radius, center.
class Pulling : public SetStateBase {
public:
    NAMED_ENUM_IN(PullingCenterType, FiredCreature, FiredPosition, FiredTargetPosition)

protected:
    void Move(BattleCreature& attacker, BattleCreature& damaged) override;
};

// ---- Moves of those who can move

/// Values: distance at which it ends, ms.
class DashToTarget : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
/// Values: distance, ms.
class DashFromMyself : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
