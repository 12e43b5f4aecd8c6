/*
 * Shows the start and the end of a boss's break through an animation, a camera effect and the
 * background's routines. The three references are optional, and a missing one only leaves out its
 * own part. Start and end both schedule ActiveOff, which hides the animation object again.
 */
#include "battle/BreakTimeEffectController.h"

#include "platform/SceneObject.h"
#include "presentation/BattleFieldMapController.h"
#include "presentation/CameraEffectController.h"

COMPONENT(BreakTimeEffectController);

void BreakTimeEffectController::describe(ComponentType& type) {
    type.OPTIONAL(Animation, CameraEffect, BackGround);
}

void BreakTimeEffectController::StartBreakTime() {
    if (Animation) {
        // An object still active from an earlier break would not restart by setActive(true) alone.
        Animation->setActive(false);  // from its beginning
        Animation->setActive(true);
    }
    if (CameraEffect) CameraEffect->StartBreakEffect();
    SetBreakTime();
    InBreak = true;
    callLater(&BreakTimeEffectController::ActiveOff, 1);
}
void BreakTimeEffectController::SetBreakTime() {
    if (BackGround) BackGround->startRoutine(BackGround->SetBreakTime());
}
void BreakTimeEffectController::EndBreakTime() {
    if (CameraEffect) CameraEffect->StartBreakEffect();
    if (BackGround) BackGround->startRoutine(BackGround->EndBreakTime());
    callLater(&BreakTimeEffectController::ActiveOff, 1);
    InBreak = false;
}
void BreakTimeEffectController::ActiveOff() {
    if (Animation) Animation->setActive(false);
}
