#pragma once
#include "core/Vector3.h"
#include "core/base/Enum.h"
#include "core/base/Ref.h"

class BattleCreature;

NAMED_ENUM(MoveTargetType, Creature, Position)

/// One order to walk: to a place, or after a creature.
struct MoveHandle {
    ::MoveTargetType MoveTargetType = ::MoveTargetType::Creature;
    int64_t StartedTimeMs = 0;
    Utility::Vector3 StartPosition;
    Utility::Vector3 TargetPosition;
    Ref<BattleCreature> TargetCreature;
    int ApproachDistanceMm = 0;
    int SpeedMms = 0;  // 0: as fast as the creature is
    bool IsManualMove = false;

    void Init(int64_t startedTimeMs, Utility::Vector3 startPosition, Utility::Vector3 targetPosition,
              int approachDistanceMm, bool isManualMove);
    void Init(int64_t startedTimeMs, Utility::Vector3 startPosition,
              const Ref<BattleCreature>& targetCreature, int approachDistanceMm, bool isManualMove);
    /// The goal stays as it is.
    void InitDefault(int64_t startedTimeMs, Utility::Vector3 startPosition, int approachDistanceMm,
                     bool isManualMove);
    void SetMoveSpeed(int speedMms) { SpeedMms = speedMms; }
};
