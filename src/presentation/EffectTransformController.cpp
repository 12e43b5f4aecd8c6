/*
 * Carries one shown effect along: with an object, or in flight towards a creature, and matches its
 * particles to the pace of attacks. An overload of ApplyEffectData picks the way of moving, and
 * both end in Configure, which stores the references and adds the particle manager to
 * EffectSystem's list. UpdateTransform then works from those stored flags, so it does nothing
 * before one of the overloads has run.
 */
#include "presentation/EffectTransformController.h"

#include "battle/BattleCreature.h"
#include "battle/StatController.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "platform/Particles.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "presentation/CreaturePivotData.h"
#include "presentation/EffectParticleManager.h"
#include "presentation/EffectSystem.h"

COMPONENT(EffectTransformController);

void EffectTransformController::ApplyEffectData(const Ref<SceneObject>& targetObj, Vec3 addedPos,
                                                const EffectData& row,
                                                const Ref<BattleCreature>& defaultTargetCreature,
                                                const Ref<BattleCreature>& firedCreature) {
    isUpdateTransformEffect = row.UpdatePosition;
    // A flight left on from an earlier use would otherwise go on setting the position.
    isObjectApproachEffect = false;
    Configure(targetObj, addedPos, row, defaultTargetCreature, firedCreature);
}
void EffectTransformController::ApplyEffectData(const Ref<SceneObject>& targetObj, Vec3 addedPos,
                                                const EffectData& row, int delayMs,
                                                const Ref<BattleCreature>& defaultTargetCreature,
                                                const Ref<BattleCreature>& firedCreature) {
    // The cast comes before the division, so 1500 ms gives 1.5 and not 1.
    totalDelay = static_cast<float>(delayMs) / 1000;
    GoToPosition = row.EffectPositionType == "WeaponToPosition";
    curDurationTime = 0;
    isObjectApproachEffect = true;
    Configure(targetObj, addedPos, row, defaultTargetCreature, firedCreature);
}

void EffectTransformController::Configure(const Ref<SceneObject>& target, Vec3 addedPos,
                                          const EffectData& row,
                                          const Ref<BattleCreature>& defaultTargetCreature,
                                          const Ref<BattleCreature>& firedCreature) {
    // A flight begins where the object stands now, so it has to be placed before this call.
    StartPosition = object().worldPosition();
    targetObj = target;
    AddedPosition = addedPos;
    if (defaultTargetCreature) operationTarget = defaultTargetCreature;
    isUpdateSpeedEffect = row.UpdateSpeed;
    FiredCreature = firedCreature;
    GameManager::EffectSystem->EffectTransformList.add(EffectParticleManager);
}
void EffectTransformController::ApplyStartPositionForSceneViewer(Vec3 startPos) {
    StartPosition = startPos;
    curDurationTime = 0;
}

void EffectTransformController::UpdateTransform() {
    if (isUpdateTransformEffect && targetObj && operationTarget) {
        // The offset is added in world space, so it doesn't turn with the target.
        object().setWorldPosition(targetObj->worldPosition() + AddedPosition);
    }
    if (isObjectApproachEffect && operationTarget) {
        // The destination is read anew at each call, so the flight bends after a creature that
        // moves.
        ObjectApporach(GoToPosition ? operationTarget->object().worldPosition()
                                    : CreaturePivotData::HitPosition(*operationTarget),
                       totalDelay);
    }
    if (isUpdateSpeedEffect && FiredCreature) {
        ParticleSpeed(FiredCreature->StatController->MultiplyAttackSpeedFloat());
    }
}
void EffectTransformController::ObjectApporach(Vec3 destination, float durationTime) {
    curDurationTime += Time::frame();
    // The share of the way is elapsed time over the whole: 0.25 s of 0.5 s gives the midpoint. It
    // is measured from the fixed start, not from the current position.
    object().setWorldPosition(lerp(StartPosition, destination, curDurationTime / durationTime));
}
void EffectTransformController::ParticleSpeed(float speed) {
    for (const auto& particles : EffectParticleManager->particleSystemList) {
        if (particles) {
            particles->speed = speed;
        } else {
            DebugLog::LogError("null list" + object().name);
        }
    }
}
