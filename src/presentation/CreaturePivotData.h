#pragma once
#include "platform/Component.h"

/// Where effects hold on to a model.
class CreaturePivotData : public Component {
public:
    void describe(ComponentType& type);

    Ref<SceneObject> Hit, Hit2, Weapon, Weapon2, Hand_R, Hand_L, FootStep_R, FootStep_L, Head, ChargePivot;

    /// The dust of a step.
    void PlayRunEffect(bool left);
};
