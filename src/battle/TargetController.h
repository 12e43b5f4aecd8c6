#pragma once
#include "core/base/Enum.h"
#include "core/base/List.h"
#include "core/base/Ref.h"
#include "platform/Component.h"

class BattleCreature;

/// Whom a scene object may aim at, found by the tags of the others: tag="Enemy".
class TargetController : public Component {
public:
    NAMED_ENUM_IN(TargetType, None, Myself, Enemy, RandomEnemy, Boss)

    Ref<BattleCreature> Owner;
    void Init(const Ref<BattleCreature>& owner) { Owner = owner; }

    /// The first targetCount of them, 0 for all. The distance, in units, only counts when that is asked for,
    /// and never from this object itself.
    List<Ref<SceneObject>> GetEnemyTarget(const Ref<SceneObject>& firedCreature, TargetType targetType,
                                          int targetCount, int _range, bool checkRangeToFiredCreature) const;
};
