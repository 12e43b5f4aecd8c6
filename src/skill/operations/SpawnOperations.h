#pragma once
#include "skill/operations/BaseOperationRuntime.h"

/// Monsters join the camp of the one that fired it. Values: line of the camps' monsters, place, x and y from
/// there.
class SpawnCreature : public BaseOperationRuntime {
public:
    NAMED_ENUM_IN(SpawnPositionType, MyselfRandom, MyselfFix, TargetRandom, TargetFix, Ground)

protected:
    void OnBegin() override;

private:
    Utility::Vector3 Place(SpawnPositionType type, Utility::Vector3 offset,
                           const BattleCreature& firer) const;
};

/// Values: camp, how many, how they are placed, list of places, tier.
class SpawnDungeonCamp : public BaseOperationRuntime {
protected:
    void OnBegin() override;
};
