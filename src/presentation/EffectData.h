#pragma once
#include <string>

#include "core/base/Enum.h"
#include "core/base/List.h"

class Shape;

/// Looks of a whole creature, by the names of the values of its material.
NAMED_ENUM(MaterialEffectType, None, _iced, _defense, _onfire)

/// What a skill shows, plays and shakes at one moment of its life. Each table has only some of the columns.
struct EffectData {
    int SkillIndex = 0;
    int OperationNo = 0;
    std::string EffectPath;     // none: only sounds
    bool IsProjectile = false;  // where the projectile ends, not the operation
    std::string EffectPositionType;
    List<float> AddedPosition = New;
    List<float> Scale = New;
    float DurationTime = 0;
    bool SyncOperationLifeTime = false;
    bool DestroyOnBattleEnd = false;
    bool UpdatePosition = false;
    bool UpdateDirection = false;
    bool UpdateSpeed = false;
    bool CameraShake = false;
    std::string ShakePresetName;
    bool HasWarningEffect = false;
    std::string MaterialEffectType;
    ::MaterialEffectType MaterialEffectTypeEnum{};
    // While an operation of the first runs on the firing creature, the row of the second takes the place.
    List<int> ChangeEffectByHasOperation = New;
    List<std::string> ChangedEffectData = New;
    List<std::string> SoundPath = New;
    List<bool> IsLoopSound = New;

    std::pair<int, int> Key() const { return {SkillIndex, OperationNo}; }
};

template <class Row>
struct EffectRow : EffectData {
    Shared<Row> GetCopy() const { return make<Row>(static_cast<const Row&>(*this)); }
};

struct ReserveOperationEffectData : EffectRow<ReserveOperationEffectData> {
    void describe(Shape& shape);
};
struct BeginOperationEffectData : EffectRow<BeginOperationEffectData> {
    void describe(Shape& shape);
};
struct BeginFireSkillEffectData : EffectRow<BeginFireSkillEffectData> {
    void describe(Shape& shape);
};
struct BeginProjectileEffectData : EffectRow<BeginProjectileEffectData> {
    void describe(Shape& shape);
};
struct FireOperationEffectData : EffectRow<FireOperationEffectData> {
    void describe(Shape& shape);
};
struct ObjectApproachEffectData : EffectRow<ObjectApproachEffectData> {
    void describe(Shape& shape);
};
struct EndOperationEffectData : EffectRow<EndOperationEffectData> {
    void describe(Shape& shape);
};
