/*
 * Moves creatures when an operation begins, either as part of a state such as a knockdown or as a
 * dash of their own. State operations share one OnBegin, which checks that the state has taken
 * hold and then calls the type's Move; the dashes have their own OnBegin and ask whether the
 * holder can move. Distances, durations and modes are read by position from the operation's
 * values, so the order in the table row matters. Distances are in thousandths and times in
 * milliseconds, which seconds() converts for the timed moves.
 */
#include "skill/operations/StateOperations.h"

#include "battle/BattleCreature.h"
#include "battle/StateController.h"
#include "battle/TransformController.h"
#include "core/DebugLog.h"

using Utility::Vector3;

namespace {
/// Never the zero vector.
Vector3 pushOffset(Vector3 direction, int distanceMm) {
    // A distance of 0, or one too short to leave a trace, would give a zero offset; the tiny step
    // along x replaces it.
    const Vector3 offset = direction.normalized() * distanceMm / 1000;
    return offset.approximatelyZero() ? Vector3(1, 0, 0) : offset;
}
Vector3 directionFrom(Vector3 origin, const BattleCreature& attacker, const BattleCreature& damaged) {
    // Points from the origin to the damaged creature. When both are in the same place there is no
    // such direction, so the way the attacker faces is used instead.
    const Vector3 away = damaged.TransformController->Position - origin;
    return away.approximatelyZero() ? attacker.TransformController->Direction : away;
}
Vector3 directionFrom(const BattleCreature& attacker, const BattleCreature& damaged) {
    return directionFrom(attacker.TransformController->Position, attacker, damaged);
}
float seconds(int milliseconds) {
    return static_cast<float>(milliseconds) / 1000;
}
}  // namespace

void SetStateBase::OnBegin() {
    // The push needs a firer to take its direction from. It also waits for the state controller to
    // list this operation as a modifier, so a holder on which the state didn't take hold isn't
    // moved.
    const Ref<BattleCreature> firer = GetFiredCreature();
    const Ref<BattleCreature> holder = OperationInfo->Creature;
    if (firer && holder->StateController->HasModifier(this)) Move(*firer, *holder);
}
// States that don't move their holder keep this empty body.
void SetStateBase::Move(BattleCreature&, BattleCreature&) {}

// ---- Pushes

void Down::Move(BattleCreature& attacker, BattleCreature& damaged) {
    const Vector3 direction = directionFrom(attacker, damaged);
    // The direction points away from the attacker, so its negative turns the holder to face the
    // attacker while it is pushed back.
    damaged.TransformController->SetDirection(-direction);
    damaged.TransformController->MoveByTimer(pushOffset(direction, OperationInfo->GetValueInt(0)), 0.7f);
}

// Unlike Down, it leaves the facing of the holder as it is and gives no duration for the move.
void BossDown::Move(BattleCreature& attacker, BattleCreature& damaged) {
    const Vector3 direction = directionFrom(attacker, damaged);
    damaged.TransformController->MoveBy(pushOffset(direction, OperationInfo->GetValueInt(0)), true);
}

void Knockback::Move(BattleCreature& attacker, BattleCreature& damaged) {
    const auto type = OperationInfo->GetValueEnum<KnockbackDirectionType>(1);
    Vector3 direction;
    switch (type) {
        case KnockbackDirectionType::Radial:
            direction = directionFrom(attacker, damaged);
            break;
        case KnockbackDirectionType::View:
            direction = attacker.TransformController->Direction;
            break;
        case KnockbackDirectionType::Projectile:
            // Measured from where the shot was fired. The attacker's facing still steps in if the
            // holder stands exactly there.
            direction = directionFrom(OperationInfo->FiredPosition(), attacker, damaged);
            break;
        default:
            // Leaves before the turn and the push: without a known type there is no direction to
            // use. The state itself stays.
            return DebugLog::LogError("넉백타입 오류" + nameOf(type));
    }
    damaged.TransformController->SetDirection(-direction);
    damaged.TransformController->MoveByTimer(pushOffset(direction, OperationInfo->GetValueInt(0)),
                                             seconds(OperationInfo->GetValueInt(2)));
}

// ---- Pulls

void Pulling::Move(BattleCreature& attacker, BattleCreature& damaged) {
    const int64_t distance = OperationInfo->GetValueInt(0);
    const int64_t radius = OperationInfo->GetValueInt(3);
    const Vector3 firedDirection = OperationInfo->FiredDirection();
    Vector3 center = attacker.TransformController->Position;
    switch (const auto type = OperationInfo->GetValueEnum<PullingCenterType>(4)) {
        case PullingCenterType::FiredCreature:
            break;
        case PullingCenterType::FiredPosition:
            center = OperationInfo->FiredPosition();
            break;
        case PullingCenterType::FiredTargetPosition:
            center = OperationInfo->FiredTargetPosition();
            break;
        default:
            // Not fatal here, unlike in Knockback: the center stays at the attacker's position and
            // the pull goes on.
            DebugLog::LogError("Unknown center type: " + nameOf(type));
    }
    // Shifts the center along the fired direction; a negative value would shift it backward.
    center += firedDirection * OperationInfo->GetValueInt(2) / 1000;

    const Vector3 way = center - damaged.TransformController->Position;
    const int64_t length = way.Magnitude();
    // Exactly on the center there is no way to follow. The pull below is then minus the radius at
    // most, and minus times minus moves the holder forward along the fired direction.
    const Vector3 direction = length == 0 ? -firedDirection : way.normalized();
    // Who stands inside the circle is pushed out to its edge.
    const int64_t pull = length - distance < radius ? length - radius : distance;
    // With distance 3000 and radius 1000, a holder at 5000 is pulled the full 3000. One at 3500
    // would end at 500, inside the circle, so it moves 2500 and stops at the edge. One at 400 gets
    // -600 and is moved outward.
    damaged.TransformController->MoveByTimer(direction * pull / 1000, seconds(OperationInfo->GetValueInt(1)));
}

// ---- Dashes

void DashToTarget::OnBegin() {
    const Ref<BattleCreature> holder = OperationInfo->Creature;
    const Ref<BattleCreature> target = OperationInfo->TargetCreature();
    const Ref<BattleCreature> firer = GetFiredCreature();
    // The target or the firer may be gone by now, and a holder whose state forbids moving stays
    // where it is.
    if (!target || !firer || holder->StateController->CannotMoveState()) return;
    const Vector3 way = target->TransformController->Position - firer->TransformController->Position;
    // The stopping distance is taken off the way: 5000 with a value of 1500 gives a dash of 3500.
    // A target nearer than that gives a negative length, so the move goes backward: 1000 gives
    // -500.
    const int64_t length = way.Magnitude() - OperationInfo->GetValueInt(0);
    holder->TransformController->MoveByTimer(way.normalized() * length / 1000,
                                             seconds(OperationInfo->GetValueInt(1)));
}

void DashFromMyself::OnBegin() {
    const Ref<BattleCreature> holder = OperationInfo->Creature;
    // Needs neither firer nor target, as the dash follows the holder's own facing.
    if (holder->StateController->CannotMoveState()) return;
    const Vector3 direction = holder->TransformController->Direction;
    holder->TransformController->MoveByTimer(direction * OperationInfo->GetValueInt(0) / 1000,
                                             seconds(OperationInfo->GetValueInt(1)));
}
