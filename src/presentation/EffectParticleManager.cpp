/*
 * Gathers the particles and pictures of one effect and keeps its drawing order in step with a
 * creature or with its place on the ground. Creation collects both and links the effect with its
 * transform controller. StandBy then sets what the order follows, and onAnimate applies it again
 * and again, starting from the orders recorded at creation.
 */
#include "presentation/EffectParticleManager.h"

#include "battle/BattleCreature.h"
#include "core/DebugLog.h"
#include "platform/ModelRenderer.h"
#include "platform/Particles.h"
#include "platform/SceneObject.h"
#include "presentation/EffectTransformController.h"

COMPONENT(EffectParticleManager);

void EffectParticleManager::onCreated() {
    EffectTransformController = object().get<::EffectTransformController>();
    if (!EffectTransformController) {
        EffectTransformController = &object().add<::EffectTransformController>();
        DebugLog::LogWarning("이펙트트랜스폼없다" + object().name);
    }
    // The controller gets a link back, whether it was found or just added.
    EffectTransformController->EffectParticleManager = this;
    // The list must be filled before ParticleScalingModeChange, which walks it.
    ResetParticleList();
    if (particleSystemList.isEmpty()) DebugLog::LogWarning("파티클시스템없다" + object().name);
    ParticleScalingModeChange();
    for (Drawable* drawable : object().allInChildren<Drawable>()) {
        // The original order is kept because onAnimate overwrites the drawable's own; adding to
        // that one would make it grow with each call.
        _pictures.push_back({drawable, drawable->order});
    }
}

void EffectParticleManager::ResetParticleList() {
    particleSystemList.clear();
    for (Particles* particles : object().allInChildren<Particles>()) particleSystemList.add(particles);
}
void EffectParticleManager::ParticleScalingModeChange() {
    for (const auto& particles : particleSystemList) particles->scaleWithParents = true;
}
void EffectParticleManager::ParticleScaleChange(float scale) {
    // Scales the whole object; the particles follow because scaleWithParents is set on them.
    if (!particleSystemList.isEmpty()) object().setScale(scale);
}
void EffectParticleManager::SetParticleDuration(float durationTime) {
    for (const auto& particles : particleSystemList) {
        // The duration changes only between stop and play, never under a running system.
        particles->stop(true);
        particles->duration = durationTime;
        particles->play();
    }
}

void EffectParticleManager::StandBy(const Ref<BattleCreature>& creature, float ground) {
    _creature = creature;
    // With the ground at 2 and the effect at 5 the height is 3. If the effect moves to 6,
    // onAnimate sorts it as if it stood at 3.
    _height = object().worldPosition().y - ground;
}
void EffectParticleManager::onAnimate() {
    const int order = _creature && _creature->ModelMeshRenderer
                          ? _creature->ModelMeshRenderer->order
                          : BattleCreature::OrderAt(object().worldPosition().y - _height);
    for (const Picture& picture : _pictures) {
        if (!picture.drawable) continue;
        // Skips the creature's own order. At order 100, pictures with -1, 0 and 2 get 99, 101 and
        // 103.
        picture.drawable->order = order + picture.order + (picture.order < 0 ? 0 : 1);
    }
}
