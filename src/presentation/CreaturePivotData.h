#pragma once
#include <string>

#include "core/base/Enum.h"
#include "platform/Component.h"
#include "platform/Geometry.h"

class BattleCreature;

NAMED_ENUM(EPivotPos, Hit, Hit2, Weapon, Weapon2, Hand_R, Hand_L, Head, ChargePivot, FootStep_R, FootStep_L)

/// Where effects hold on to a model.
class CreaturePivotData : public Component {
public:
    void describe(ComponentType& type);

    // The first two are always there.
    Ref<SceneObject> Hit, Hit2, Weapon, Weapon2, Hand_R, Hand_L, FootStep_R, FootStep_L, Head, ChargePivot;
    bool CanRunEffect = true;

    /// By the name of its EPivotPos; none when the model has no such pivot.
    Ref<SceneObject> GetPivotObject(const std::string& pivotName) const;
    /// Where hits land on a creature.
    static Vec3 HitPosition(const BattleCreature& creature);

    /// The dust of a step.
    void PlayRunEffect(bool left);
    void RunEffectCoolTime() { CanRunEffect = true; }

protected:
    void onCreated() override;
};
