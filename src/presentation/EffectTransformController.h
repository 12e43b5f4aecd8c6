#pragma once
#include "platform/Component.h"
#include "platform/Geometry.h"

class BattleCreature;
struct EffectData;
class EffectParticleManager;

/// Moves an effect: with an object, or in flight to a creature. And lets its particles keep pace with their
/// creature's attacks.
class EffectTransformController : public Component {
public:
    Ref<::EffectParticleManager> EffectParticleManager;

    /// From now on, until the effect ends. Without a target creature the last one stays.
    void ApplyEffectData(const Ref<SceneObject>& targetObj, Vec3 addedPos, const EffectData& row,
                         const Ref<BattleCreature>& defaultTargetCreature,
                         const Ref<BattleCreature>& firedCreature);
    /// In flight to the target creature within the delay.
    void ApplyEffectData(const Ref<SceneObject>& targetObj, Vec3 addedPos, const EffectData& row, int delayMs,
                         const Ref<BattleCreature>& defaultTargetCreature,
                         const Ref<BattleCreature>& firedCreature);
    void ApplyStartPositionForSceneViewer(Vec3 startPos);

    /// Every fixed step.
    void UpdateTransform();
    void ObjectApporach(Vec3 destination, float durationTime);
    void ParticleSpeed(float speed);

private:
    void Configure(const Ref<SceneObject>& target, Vec3 addedPos, const EffectData& row,
                   const Ref<BattleCreature>& defaultTargetCreature,
                   const Ref<BattleCreature>& firedCreature);

    bool isUpdateTransformEffect = false;
    bool isObjectApproachEffect = false;
    bool isUpdateSpeedEffect = false;
    bool GoToPosition = false;  // to the creature's feet, not to where it is hit
    Vec3 AddedPosition;
    Vec3 StartPosition;
    Ref<SceneObject> targetObj;
    Ref<BattleCreature> operationTarget;
    Ref<BattleCreature> FiredCreature;
    float curDurationTime = 0;
    float totalDelay = 0;
};
