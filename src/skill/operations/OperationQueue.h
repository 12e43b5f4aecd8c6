#pragma once
#include "core/Vector3.h"
#include "core/base/List.h"
#include "core/base/Ref.h"
#include "core/base/Static.h"

class BattleCreature;
struct FiredOperationInfo;
struct OperationInfo;
struct ReservedOperationInfo;
enum class SkillTargetType : int32_t;

/// The operations that a creature has fired and that wait for their time. Then they get their targets.
class OperationQueue {
public:
    explicit OperationQueue(BattleCreature& owner) : Owner(owner) {}

    BattleCreature& Owner;
    List<Shared<ReservedOperationInfo>> ReservedOperationList = New;

    /// None when as many as may be are reserved already.
    Shared<OperationInfo> Add(const Shared<FiredOperationInfo>& firedInfo, int fixedDelayMs);
    /// Without an owner it is a reserved one, which does nothing itself. Uid 0 gives it a new one.
    Shared<OperationInfo> Create(const Shared<FiredOperationInfo>& firedInfo,
                                 const Ref<BattleCreature>& operationOwner, int64_t operationUid);
    /// One battle step. Also when the owner dies, with a step of 0.
    void UpdateQueue(int deltaTimeMs);

    /// Always false.
    bool CancelReserve(int64_t operationUid);
    /// Withdraws nothing: what is fired arrives.
    bool CancelReserve(int, int) { return false; }
    void Clear();
    /// The marks on the ground of a skill, whoever fired it.
    static void CancelWarnings(int skillIndex);

    /// How long an operation is on its way.
    static int GetDistanceDelayMs(const Ref<BattleCreature>& firedCreature,
                                  const Ref<BattleCreature>& targetCreature, int tableDistanceFixedDelayMs,
                                  int tableDistanceDelayMs);
    static int GetDistanceDelayMs(Utility::Vector3 firedPosition, const Ref<BattleCreature>& targetCreature,
                                  int tableDistanceFixedDelayMs, int tableDistanceDelayMs);
    /// No two creatures ever have the same, however long they fight.
    static int64_t UidOf(int creatureUid, int64_t firedBefore);
    /// The firer's own side is meant.
    static bool IsFriendlyOperation(SkillTargetType targetType, bool IsReverse);

    // ---- Ended operations are used again, for others of their skill.
    static inline Static<List<Shared<OperationInfo>>> pendingReleaseList = New;

    static void AddPendingReleaseOperation(const Shared<OperationInfo>& operationInfo);
    static void ReleaseOperationInfo(const Shared<OperationInfo>& operationInfo);

private:
    using Creatures = List<Ref<BattleCreature>>;

    static Shared<OperationInfo> CreateOperationInfo(int skillIndex, bool useNewOperation);
    int MaxAccCountOf(const FiredOperationInfo& firedInfo) const;
    void Reserve(const Shared<OperationInfo>& operationInfo, int fixedDelayMs);
    void UpdateReserved(int deltaTimeMs);
    void OnOperationReady(const Shared<OperationInfo>& operationInfo);
    Creatures FindTargets(const Shared<OperationInfo>& operationInfo) const;
    Creatures FindTargetsInArea(const Shared<OperationInfo>& operationInfo) const;
    Ref<BattleCreature> FindSingleTarget(const OperationInfo& operationInfo) const;
    static int GetSpreadDelayMs(const OperationInfo& operationInfo, const Ref<BattleCreature>& targetCreature,
                                int delayMs);
    Shared<OperationInfo> CloneAndAddOperation(const OperationInfo& operationInfo,
                                               const Ref<BattleCreature>& targetCreature);

    int64_t OperationUid = 0;  // how many it has fired
};
