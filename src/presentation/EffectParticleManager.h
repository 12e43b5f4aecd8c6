#pragma once
#include "core/base/List.h"
#include "platform/Component.h"

class BattleCreature;
class Drawable;
class EffectTransformController;
class Particles;

/// Stands on every effect: keeps its particles together, and draws it before or behind the fighters.
class EffectParticleManager : public Component {
public:
    List<Ref<Particles>> particleSystemList = New;
    Ref<::EffectTransformController> EffectTransformController;

    /// The pictures of an effect with an order below 0 lie behind the creature, the others before it.
    /// ground: the height at which it stands, where there is no creature.
    void StandBy(const Ref<BattleCreature>& creature, float ground);

    void ParticleScaleChange(float scale);
    void ParticleScalingModeChange();
    void SetParticleDuration(float durationTime);
    void ResetParticleList();

protected:
    void onCreated() override;
    void onAnimate() override;

private:
    struct Picture {
        Ref<Drawable> drawable;
        int order;  // in the template
    };
    std::vector<Picture> _pictures;
    Ref<BattleCreature> _creature;
    float _height = 0;  // above the ground
};
