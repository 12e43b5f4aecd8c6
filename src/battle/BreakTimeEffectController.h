/*
 * Holds what a break's show needs and the InBreak flag, which StartBreakTime sets and EndBreakTime
 * clears.
 */
#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

class BattleFieldMapController;
class CameraEffectController;

/// Darkens the world while a boss is broken.
class BreakTimeEffectController : public Component {
public:
    static inline Static<Ref<BreakTimeEffectController>> Instance;
    void describe(ComponentType& type);

    Ref<SceneObject> Animation;
    Ref<CameraEffectController> CameraEffect;
    Ref<BattleFieldMapController> BackGround;
    bool InBreak = false;

    void StartBreakTime();
    void EndBreakTime();
    void ActiveOff();

protected:
    // The component created last takes over Instance, so a second one would displace the first.
    void onCreated() override { Instance = this; }

private:
    void SetBreakTime();
};
