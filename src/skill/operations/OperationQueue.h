#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"

class BattleCreature;
struct OperationInfo;

/// The operations that a creature will begin.
class OperationQueue {
public:
    static inline Static<List<Shared<OperationInfo>>> pendingReleaseList = New;

    explicit OperationQueue(BattleCreature& owner) : Owner(owner) {}

    BattleCreature& Owner;

    static void ReleaseOperationInfo(const Shared<OperationInfo>& info);
    void UpdateQueue(int deltaTimeMs);
    bool CancelReserve(int targetCreatureUid, int skillIndex);
};
