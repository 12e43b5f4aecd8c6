#pragma once
#include "platform/Component.h"
#include "platform/Geometry.h"

/// Changes all particles below it at once.
class ParticleScaler : public Component {
public:
    /// From now on they grow with their parents.
    void ParticleScalingModeChange();
    void ParticleScaleChange(Vec3 scale);
    /// Starts them anew.
    void ParticleDurationChange(float durationTime);
};
