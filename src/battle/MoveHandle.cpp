/*
 * Fills an order to walk in place. Both Init overloads leave the common values to InitDefault and
 * then set the goal, so that together they write each field and a handle can be used again.
 */
#include "battle/MoveHandle.h"

#include "battle/BattleCreature.h"
#include "battle/TransformController.h"

void MoveHandle::Init(int64_t startedTimeMs, Utility::Vector3 startPosition, Utility::Vector3 targetPosition,
                      int approachDistanceMm, bool isManualMove) {
    InitDefault(startedTimeMs, startPosition, approachDistanceMm, isManualMove);
    MoveTargetType = ::MoveTargetType::Position;
    TargetPosition = targetPosition;
    TargetCreature = nullptr;
}

void MoveHandle::Init(int64_t startedTimeMs, Utility::Vector3 startPosition,
                      const Ref<BattleCreature>& targetCreature, int approachDistanceMm, bool isManualMove) {
    InitDefault(startedTimeMs, startPosition, approachDistanceMm, isManualMove);
    MoveTargetType = ::MoveTargetType::Creature;
    // Where the creature stands at this moment; the order keeps the creature as well. It must not
    // be null here.
    TargetPosition = targetCreature->TransformController->Position;
    TargetCreature = targetCreature;
}

void MoveHandle::InitDefault(int64_t startedTimeMs, Utility::Vector3 startPosition, int approachDistanceMm,
                             bool isManualMove) {
    StartedTimeMs = startedTimeMs;
    StartPosition = startPosition;
    ApproachDistanceMm = approachDistanceMm;
    IsManualMove = isManualMove;
    // Each Init drops an earlier speed, so SetMoveSpeed has to be called after it.
    SpeedMms = 0;
}
