#pragma once
#include "core/base/Dictionary.h"

struct BeginFireSkillEffectData;
struct BeginOperationEffectData;
struct BeginProjectileEffectData;
struct EndOperationEffectData;
struct FireOperationEffectData;
struct ObjectApproachEffectData;
struct ReserveOperationEffectData;

/// The tables of the effects that skills show.
class EffectDataContainer {
public:
    Dictionary<std::pair<int, int>, Shared<BeginFireSkillEffectData>> AddBeginFireSkillData();
    Dictionary<std::pair<int, int>, Shared<BeginOperationEffectData>> AddBeginOperationData();
    Dictionary<std::pair<int, int>, Shared<BeginProjectileEffectData>> AddBeginProjectileData();
    Dictionary<std::pair<int, int>, Shared<ReserveOperationEffectData>> AddReserveOperationData();
    Dictionary<std::pair<int, int>, Shared<FireOperationEffectData>> AddFireOperationData();
    Dictionary<std::pair<int, int>, Shared<ObjectApproachEffectData>> AddObjectApproachData();
    Dictionary<std::pair<int, int>, Shared<EndOperationEffectData>> AddEndOperationData();
};
