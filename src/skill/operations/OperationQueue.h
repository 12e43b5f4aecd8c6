#pragma once
#include "core/Vector3.h"
#include "core/base/Dictionary.h"
#include "core/base/Ref.h"
#include "core/base/Static.h"

class BattleCreature;
struct FiredOperationInfo;
struct OperationInfo;
struct ReservedOperationInfo;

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

    bool CancelReserve(int64_t operationUid);
    /// Withdraws nothing: what is on its way to a target arrives.
    bool CancelReserve(int targetCreatureUid, int skillIndex);
    void Clear();

    /// How long an operation is on its way.
    static int GetDistanceDelayMs(const Ref<BattleCreature>& firedCreature,
                                  const Ref<BattleCreature>& targetCreature, int tableDistanceFixedDelayMs,
                                  int tableDistanceDelayMs);
    static int GetDistanceDelayMs(Utility::Vector3 firedPosition, const Ref<BattleCreature>& targetCreature,
                                  int tableDistanceFixedDelayMs, int tableDistanceDelayMs);

    // ---- Ended operations are used again
    static inline Static<List<Shared<OperationInfo>>> pendingReleaseList = New;

    static void AddPendingReleaseOperation(const Shared<OperationInfo>& operationInfo);
    static void ReleaseOperationInfo(const Shared<OperationInfo>& operationInfo);

private:
    int OperationUid = 0;  // how many it has fired
};
