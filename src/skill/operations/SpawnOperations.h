#pragma once
#include "skill/operations/BaseOperationRuntime.h"

/// Monsters join the camp of the one that fired it.
class SpawnCreature : public BaseOperationRuntime {
public:
    NAMED_ENUM_IN(SpawnPositionType, MyselfRandom, MyselfFix, TargetRandom, TargetFix, Ground)

protected:
    void OnBegin() override;
};

class SpawnDungeonCamp : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
