/*
 * Carries a creature through its movement step: first its order, then the push away from
 * neighbours, then a running slide. An order waits in CurrentMoveHandle until it is fulfilled,
 * replaced or dropped. Steps, slides and pushes go through SetPositionInternal, which moves the
 * scene object too, while SetPosition stores the place and ends the order. MoveTo and MoveByTimer
 * merely note what is to be done, so nothing moves until UpdateTransform runs.
 */
#include "battle/TransformController.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/CreatureData.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "core/GameManager.h"
#include "core/Timer.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "stage/CampaignDungeonManager.h"

void TransformController::UpdateTransform(int deltaTimeMs) {
    // While the player steers, hero and companion follow no orders and give way to nobody.
    if (!PlayerForceMove() || !Owner.IsPlayer(true)) {
        UpdateMoveHandle(deltaTimeMs);
        // Separation runs on every second step without a slide. During a slide the count stands
        // still, because the test stops before the increment.
        if (!moveByTimer && ++UpdateLoop == 2) {
            UpdatePositionSeparation();
            UpdateLoop = 0;
        }
    }
    if (moveByTimer) UpdateMoveByDuration();
}

// ---- Orders

void TransformController::MoveToPosition(Vector3 targetPosition, int approachDistanceMm, int speedMms,
                                         int64_t operationUid, bool isManualMove) {
    // Callers may repeat the same order each step without restarting it. Speed is not compared, so
    // a repeat with another speed keeps the old one.
    if (CurrentMoveHandle && CurrentMoveHandle->MoveTargetType == MoveTargetType::Position &&
        CurrentMoveHandle->TargetPosition == targetPosition &&
        CurrentMoveHandle->ApproachDistanceMm == approachDistanceMm &&
        CurrentMoveHandle->IsManualMove == isManualMove) {
        return;
    }
    MoveTo(targetPosition, nullptr, approachDistanceMm, speedMms, operationUid, isManualMove);
}

void TransformController::MoveToCreature(const Ref<BattleCreature>& targetCreature, int approachDistanceMm,
                                         int speedMms, int64_t operationUid) {
    if (!targetCreature) return;
    // The followed creature's place is read anew in UpdateMoveHandle, so its moving needs no new
    // order.
    if (CurrentMoveHandle && CurrentMoveHandle->MoveTargetType == MoveTargetType::Creature &&
        CurrentMoveHandle->TargetCreature == targetCreature &&
        CurrentMoveHandle->ApproachDistanceMm == approachDistanceMm) {
        return;
    }
    MoveTo(targetCreature->TransformController->Position, targetCreature, approachDistanceMm, speedMms,
           operationUid, false);
}

void TransformController::MoveTo(Vector3 targetPosition, const Ref<BattleCreature>& targetCreature,
                                 int approachDistanceMm, int speedMms, int64_t, bool isManualMove) {
    if (Owner.StateController->CannotMoveState()) return;
    const Vector3 delta = targetPosition - Position;
    const int64_t reach = approachDistanceMm;
    // Already in reach: (300, 400, 0) with an approach of 500 gives 250000 <= 250000. No order is
    // stored and an older one stays. For a place this counts as arrival and starts the rest. The
    // square is taken in 64 bits, as 50000 squared overflows an int.
    if (delta.MagnitudeSqr() <= reach * reach) {
        if (!targetCreature) StartPatrolCompleteProcess();
        return;
    }
    MoveHandle order;
    const int64_t now = GameManager::MainTimer->GetCurrentTimeMs();
    if (targetCreature) {
        order.Init(now, Position, targetCreature, approachDistanceMm, isManualMove);
    } else {
        order.Init(now, Position, targetPosition, approachDistanceMm, isManualMove);
    }
    order.SetMoveSpeed(speedMms);
    CurrentMoveHandle = order;
    SetDirection(delta);
}

void TransformController::StopMove() {
    if (Owner.CreatureSkeletonAnimation) Owner.ChangeSkeletonAnimation("Idle", 0, false, false);
    // Setting the place to itself leaves it unchanged but drops the order.
    SetPosition(Position);
}

void TransformController::UpdateMoveHandle(int deltaTimeMs) {
    if (!CurrentMoveHandle || GameManager::WaveEnd) return;
    if (Owner.StatController->IsDead()) return StopMove();
    // Unlike death, such a state keeps the order, and the walk goes on once the state is over.
    if (Owner.StateController->CannotMoveState()) return;

    // Refers into CurrentMoveHandle, which StopMove resets. After that call order must not be
    // read, which is why reach and target are copies.
    const MoveHandle& order = *CurrentMoveHandle;
    const int64_t reach = order.ApproachDistanceMm;
    Vector3 target = order.TargetPosition;
    // An order to a place never had a creature set. If one was set but is gone or dead, the walk
    // ends instead of falling back to TargetPosition.
    if (const Ref<BattleCreature>& followed = order.TargetCreature; followed.wasSet()) {
        if (!followed || followed->StatController->IsDead()) return StopMove();
        target = followed->TransformController->Position;
    }
    const Vector3 delta = target - Position;
    if (delta == Vector3()) return StopMove();
    SetDirection(delta);
    // A speed below 1 in the order means the creature's own MoveSpeed, looked up at each step.
    const int64_t speed = order.SpeedMms >= 1 ? order.SpeedMms : GetSpeedMms();
    if (speed == 0) return;

    // Direction has length 1000. At speed 100 for 50 ms: 1000 * 100 / 200 = 500, then 500 * 50 /
    // 1000 = 25 thousandths.
    const Vector3 next = Position + Direction * speed / 200 * deltaTimeMs / 1000;
    // With 20 left and a step of 25 the rest points back: 20 * -5 is negative. Landing exactly
    // gives 0 and also counts as arrival.
    if (Vector3::DotProduct(delta, target - next) <= 0) {  // it would walk past
        SetPositionInternal(target, false);
        SetDirection(delta);
        StopMove();
        StartPatrolCompleteProcess();
        return;
    }
    SetPositionInternal(next, false);
    if (Owner.CreatureSkeletonAnimation) Owner.ChangeSkeletonAnimation("Run", 0, false, false);
    if (DistanceSqrWithoutZ(Position, target) <= static_cast<float>(reach * reach)) {
        ViewPosition(target);
        StopMove();
    }
}

// ---- Slides and placement

void TransformController::MoveByTimer(Vector3 offset, float durationTime) {
    // Fixed here once, so pushes during the slide do not shift where it ends. A new call replaces
    // a running slide.
    Destination = Position + offset;
    DurationMs = durationTime;
    curDurationTime = 0;
    moveByTimer = true;
}

void TransformController::UpdateMoveByDuration() {
    // Death leaves the body where the slide had brought it.
    if (Owner.StatController->IsDead()) {
        moveByTimer = false;
        curDurationTime = 0;
        return;
    }
    curDurationTime += Time::frame();
    const bool isOver = curDurationTime > DurationMs;
    // From where it is, not from where it began: it starts fast and eases out.
    const float part = isOver ? 1 : curDurationTime / DurationMs;
    // For a slide of 1 s at 0.1 s a frame, the first step covers 0.1 of the way and the second 0.2
    // of the remaining 0.9, together 0.28. The last step has part 1 and lands on Destination,
    // bounds permitting.
    SetPositionInternal(Vector3(lerp(Vec3(Position), Vec3(Destination), part)), false);

    const Ref<SceneObject>& bar = Owner.hpBar;
    // The bar is hidden while sliding, except for a boss, and comes back at the end unless in
    // sleep mode.
    if (bar && bar->isActive() && !Owner.CreateInfo->IsBoss) bar->setActive(false);
    if (!isOver) return;
    moveByTimer = false;
    curDurationTime = 0;
    if (bar && !GameManager::SleepMode) bar->setActive(true);
}

void TransformController::MoveBy(Vector3 offset, bool DontChangeDirection) {
    SetPositionInternal(Position + offset, false);
    if (!DontChangeDirection) SetDirection(offset);
}

void TransformController::SetPositionInternal(Vector3 position, bool CancelMove) {
    // Nothing happens for an unchanged place, so CancelMove does not end the order then.
    if (position == Position) return;
    if (CancelMove) CurrentMoveHandle.reset();
    // Clamped before it is stored, so Position and the scene object agree on the corrected place.
    if (!Owner.CreatureData->IgnoreBoundary && !CampaignDungeonManager::IsInFieldMapBoundary(position)) {
        position = CampaignDungeonManager::GetValidPosition(position);
    }
    Position = position;
    Owner.object().setWorldPosition(Vec3(Position));
}

void TransformController::SetPosition(Vector3 position) {
    CurrentMoveHandle.reset();
    Position = position;
}

void TransformController::SetDirection(Vector3 direction) {
    Direction = direction.normalized();
    // Comes after the new Direction is stored, so that the flip can follow it.
    Owner.UpdateFlipX();
}
void TransformController::ViewPosition(Vector3 targetPosition) {
    // From its own place there is no direction to take, so the old one stays.
    if (targetPosition != Position) SetDirection(targetPosition - Position);
}

int TransformController::GetSpeedMms() const {
    return static_cast<int>(Owner.StatController->GetFinalStat(StatType::MoveSpeed));
}
bool TransformController::PlayerForceMove() {
    return Player::IsPlayerForceMove();
}
float TransformController::CheckDistance(const Ref<BattleCreature>& r) const {
    return static_cast<float>(Vector3::Distance(Position, r->TransformController->Position));
}
