#pragma once
#include <optional>

#include "battle/MoveHandle.h"
#include "platform/Routine.h"

/// Where a creature stands and looks, and how it moves: by orders, by slides, by what others do to it, and
/// away from those who stand too close.
///
/// Places are whole thousandths of a scene unit; the scene object only follows them. Directions have length
/// 1000. A speed of s moves a creature s * t / 200 in t milliseconds.
class TransformController {
public:
    using Vector3 = Utility::Vector3;

    explicit TransformController(BattleCreature& owner) : Owner(owner), CurrentMoveHandle(MoveHandle()) {}

    BattleCreature& Owner;
    Vector3 Position;
    Vector3 Direction;
    float DistanceToFiredCreature = 0;  // as last sorted by it
    /// None: no order. A new creature begins with one to the origin.
    std::optional<MoveHandle> CurrentMoveHandle;

    /// One movement step.
    void UpdateTransform(int deltaTimeMs);

    // ---- Orders
    void MoveToPosition(Vector3 targetPosition, int approachDistanceMm, int speedMms, int64_t operationUid,
                        bool isManualMove);
    void MoveToCreature(const Ref<BattleCreature>& targetCreature, int approachDistanceMm, int speedMms,
                        int64_t operationUid);
    void MoveTo(Vector3 targetPosition, const Ref<BattleCreature>& targetCreature, int approachDistanceMm,
                int speedMms, int64_t operationUid, bool isManualMove);
    void StopMove();
    bool IsManualMoving() const { return CurrentMoveHandle && CurrentMoveHandle->IsManualMove; }

    // ---- Slides and placement
    bool moveByTimer = false;
    float curDurationTime = 0;
    /// Slides by the offset within so many seconds.
    void MoveByTimer(Vector3 offset, float durationTime);
    void MoveBy(Vector3 offset, bool DontChangeDirection);
    /// Within the stage's bounds, and the scene object with it.
    void SetPositionInternal(Vector3 position, bool CancelMove);
    /// The place alone; the order ends.
    void SetPosition(Vector3 position);
    void SetDirection(Vector3 direction);
    void ViewPosition(Vector3 targetPosition);

    int GetSpeedMms() const;
    /// The player is steering.
    static bool PlayerForceMove();
    /// On the ground.
    static float DistanceSqrWithoutZ(Vector3 a, Vector3 b) {
        const int64_t x = a.x - b.x, y = a.y - b.y;
        return static_cast<float>(x * x + y * y);
    }
    float CheckDistance(const Ref<BattleCreature>& r) const;
    static Vector3 DirectionToRight(Vector3 direction) { return {-direction.x, -direction.y, direction.z}; }

    // ---- Keeping apart
    int checkRangeMm = 0;
    Vector3 separateAmount;
    List<Ref<BattleCreature>> nearCreatureList;
    void UpdatePositionSeparation();
    /// The least crowded of them.
    static Vector3 SelectBestPosition(const Ref<BattleCreature>& creature, const List<Vector3>& positions);
    static int64_t GetPositionBusyScore(const Ref<BattleCreature>& creature, Vector3 position);

    // ---- A monster that has not seen the player walks about near its camp.
    bool chaseStart = false;
    /// It rests, or chases: it is on no such walk.
    bool patrolComplete = false;
    Vector3 PatrolDestination;  // zero: to be drawn
    int currentSight = 0;
    Vector3 GetPatrolDestination();
    void StartPatrolCompleteProcess();
    void StopPatrolCompleteProcess();
    int UpdateAttackSight();

private:
    void UpdateMoveHandle(int deltaTimeMs);
    void UpdateMoveByDuration();
    Vector3 PushOf(const BattleCreature& neighbour, Vector3 side) const;
    Routine PatrolComplete();

    int UpdateLoop = 0;  // movement steps since the last separation
    Vector3 Destination;
    float DurationMs = 0;  // of the slide, in seconds
    int _patrolRests = 0;  // grows when all present rests end
};
