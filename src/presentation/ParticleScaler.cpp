/*
 * Applies one setting to each particle system that allInChildren finds below its object, searching
 * afresh at every call.
 */
#include "presentation/ParticleScaler.h"

#include "platform/Particles.h"
#include "platform/SceneObject.h"

COMPONENT(ParticleScaler);

void ParticleScaler::ParticleScalingModeChange() {
    for (Particles* each : object().allInChildren<Particles>()) each->scaleWithParents = true;
}
void ParticleScaler::ParticleScaleChange(Vec3 scale) {
    for (Particles* each : object().allInChildren<Particles>()) each->object().setScale(scale);
}
void ParticleScaler::ParticleDurationChange(float durationTime) {
    for (Particles* each : object().allInChildren<Particles>()) {
        // The duration is set between stop and play, so the next run has it from its start.
        each->stop(true);
        each->duration = durationTime;
        each->play();
    }
}
