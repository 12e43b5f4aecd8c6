#pragma once
#include "core/base/List.h"

class BattleCreature;
struct OperationInfo;

/// The operations that run on a creature.
class OperationController {
public:
    explicit OperationController(BattleCreature& owner) : Owner(owner) {}

    BattleCreature& Owner;

    void UpdateOperationController(int deltaTimeMs);
    void Clear(bool clearPassive, bool ClearByDead);
    Shared<OperationInfo> GetOperationInfo(int64_t operationUid);
    /// The live ones of a skill that a boss uses while it is broken.
    List<Shared<OperationInfo>> FindBreakOperation(int skillIndex);
    bool RemoveOperationInfo(int64_t operationUid);
    int RemoveOperationOfFiredCreature(int firedCreatureUid, bool passiveOnly, int skillIndex,
                                       int operationNo);
};
