#pragma once
#include <string>

#include "core/base/Dictionary.h"
#include "core/base/Enum.h"
#include "presentation/EffectData.h"

/// The tables of the effects that skills show, one for each moment.
class EffectDataContainer {
public:
    NAMED_ENUM_IN(EffectPlayType, ReserveOperation, BeginOperation, BeginFireSkill, BeginProjectile,
                  FireOperation, ObjectApproach, EndOperation)
    /// By skill and operation. Skills themselves have the operation 0.
    template <class Row>
    using Rows = Dictionary<std::pair<int, int>, Shared<Row>>;

    Rows<BeginFireSkillEffectData> AddBeginFireSkillData();
    Rows<BeginOperationEffectData> AddBeginOperationData();
    Rows<BeginProjectileEffectData> AddBeginProjectileData();
    Rows<ReserveOperationEffectData> AddReserveOperationData();
    Rows<FireOperationEffectData> AddFireOperationData();
    Rows<ObjectApproachEffectData> AddObjectApproachData();
    Rows<EndOperationEffectData> AddEndOperationData();

private:
    template <class Row>
    static Rows<Row> ReadTable(EffectPlayType playType);
};
