/*
 * Puts marks on the ground for reserved operations and takes them away again. InstanceWarningObj
 * stores the reservation in members, and Center, TakeMark and LineTurn read them, so these must be
 * set before a mark is made. A finished mark moves from WarningList to a routine that returns it
 * to the pool. The members always belong to the latest reservation, while each mark keeps its own.
 */
#include "presentation/WarningLineController.h"

#include "battle/BattleCreature.h"
#include "battle/TransformController.h"
#include "core/DebugLog.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "presentation/WarningObjectPool.h"
#include "skill/operations/ReservedOperationInfo.h"

COMPONENT(WarningLineController);

using Utility::Vector3;

namespace {
constexpr float LingerSeconds = 1;  // still seen when the operation strikes
}

void WarningLineController::InstanceWarningObj(const Shared<ReservedOperationInfo>& _reservedOperationInfo) {
    // Returns before any member changes, so the last valid reservation stays stored.
    if (!_reservedOperationInfo || !_reservedOperationInfo->OperationInfo) return;
    reservedOperationInfo = _reservedOperationInfo;
    OperationInfo = _reservedOperationInfo->OperationInfo;
    Owner = OperationInfo->FiredCreature();
    const bool isAroundCaster = OperationInfo->TargetType == OperationTargetType::Myself;
    TargetCreature = isAroundCaster ? Owner : OperationInfo->TargetCreature();
    if (!Owner || !TargetCreature) return;

    // The angle chooses the shape: 0 gives a circle, 90 or -90 a line. Other angles get no mark.
    const int angle = OperationInfo->Angle;
    if (angle == 0) {
        MakeCircleWarning(Vec3(Center()));
    } else if (angle == 90 || angle == -90) {
        if (!isAroundCaster) {
            return DebugLog::LogWarning("Angle90에서 타겟이 Myself가 아닌 경우라서 못만들어둠");
        }
        MakeRectWarning(Center(), angle);
    }
}

// The offset has optional parts: with fewer than two numbers it is ignored, the third moves the
// centre along the direction. From x = 0, {200, 0, 1500} and a direction of (1000, 0, 0) give x =
// 200 + 1500 = 1700. A forced direction goes before the creature's own.
Vector3 WarningLineController::Center() const {
    const TransformController& place = *TargetCreature->TransformController;
    const List<int>& offset = OperationInfo->AreaOffsetMm;
    if (!offset || offset.count() < 2) return place.Position;
    const Vector3 center = place.Position + Vector3(offset[0], offset[1], 0);
    if (offset.count() < 3) return center;
    const Vector3 forced = OperationInfo->ForcedDirection;
    return center + (forced.approximatelyZero() ? place.Direction : forced) * offset[2] / 1000;
}

WarningObject& WarningLineController::TakeMark(bool isCircle) {
    WarningObjectPool& pool = **WarningObjectPool::Instance;
    const auto type = isCircle ? WarningObject::LineType::Circle : WarningObject::LineType::Line;
    WarningObject& warning =
        *(Owner->IsPlayer(true) ? pool.SpawnComponent(type) : pool.SpawnComponentEnemyWarning(type));
    // A pooled mark still carries the values of its last use, so they are all set anew. The
    // reservation must come before SetWarningSpeed, which reads its delay.
    warning.reservedOperationInfo = reservedOperationInfo;
    warning.OperationInfo = OperationInfo;
    warning.Owner = Owner;
    warning.isEnemyWarning = Owner->IsAi();
    warning.currentTime = 0;
    warning.lineType = type;
    warning.SetWarningSpeed();
    WarningList.add(&warning);
    return warning;
}

Ref<SceneObject> WarningLineController::MakeCircleWarning(Vec3 offsetPosition) {
    SceneObject& mark = TakeMark(true).object();
    // A radius of 1500 mm gives a scale of 3.
    const float diameter = 2 * static_cast<float>(OperationInfo->RadiusMm) / 1000;
    mark.setScale({diameter, diameter, 1});
    mark.setPosition(offsetPosition);
    return &mark;
}

Ref<SceneObject> WarningLineController::MakeRectWarning(Vector3 Position, int angle) {
    SceneObject& mark = TakeMark(false).object();
    mark.setPosition(Vec3(Position));
    const float length = static_cast<float>(OperationInfo->RadiusMm) / 1000;
    // Without a length the mark keeps the scale and rotation it came with, and WarningDirection
    // stays as it was.
    if (length <= 0) return &mark;
    const int width = OperationInfo->Width;
    // Width counts to each side, so it is doubled: a radius of 3000 and a width of 500 give 3 by
    // 1. A width of 0 takes the length instead, giving 3 by 6.
    mark.setScale({length, 2 * (width == 0 ? length : static_cast<float>(width) / 1000), 1});
    WarningDirection = {0, 0, LineTurn(angle)};
    mark.setRotation(WarningDirection);
    return &mark;
}

/// The drawn line points to the left. Angles have no sign, so the target's side gives it.
float WarningLineController::LineTurn(int angle) const {
    const Vector3 forced = OperationInfo->ForcedDirection;
    const Vector3 direction = forced.approximatelyZero() ? Owner->TransformController->Direction : forced;
    // For a negative angle the line points backwards. Facing straight up at a target above, 90
    // gives a turn of 90 that becomes -90; with -90 the reversed direction also gives 90, which
    // stays positive.
    const int turn = Vector3::Angle(Vector3::left, angle < 0 ? -direction : direction);
    const Ref<BattleCreature> target = OperationInfo->TargetCreature();
    if (!target) return static_cast<float>(turn);
    const int64_t own = Owner->TransformController->Position.y;
    const int64_t other = target->TransformController->Position.y;
    return static_cast<float>((angle > 0 ? own < other : other < own) ? -turn : turn);
}

void WarningLineController::onFixedStep() {
    // Finished marks are only collected here, because removing them would change the list during
    // the loop.
    for (const auto& warning : WarningList) {
        if (warning && !warning->WarningUpdate(Time::frame())) DeleteWarningList.add(warning);
    }
    for (const auto& warning : DeleteWarningList) {
        WarningList.remove(warning);
        startRoutine(Remove(warning));
    }
    DeleteWarningList.clear();
}

// The reference is taken by value, so the routine has its own after DeleteWarningList is cleared.
// A cancelled mark goes back without the wait; after the wait the mark is checked again, as it may
// be gone by then.
Routine WarningLineController::Remove(Ref<WarningObject> warning) {
    if (!warning->IsCanceled) co_await Wait{LingerSeconds};
    if (warning) warning->ReturnWarningEffect();
}
