/*
 * Lays short filters and a black fade over the picture. Each filter plays its clip once with an
 * idle clip queued behind it. StartFade sets a direction and a starting alpha, onFixedStep carries
 * the fade on, and the image stays active until EndFade.
 */
#include "presentation/CameraEffectController.h"

#include "platform/Clips.h"
#include "platform/Plain.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

COMPONENT(CameraEffectController);

namespace {
constexpr float HalfBlack = 0.5f;

void playOnce(Clips& filter, const char* clip, const char* idle) {
    filter.play(clip);
    filter.queue(idle);
}
}  // namespace

void CameraEffectController::describe(ComponentType& type) {
    type.REFERENCES(BlackImage, DmgAnimation, PurifyAnimation, BreakAnimation);
}

void CameraEffectController::StartDamageFilter() {
    playOnce(*DmgAnimation, "dmg_start", "dmg_idle");
}
void CameraEffectController::StartPurifyEffect() {
    playOnce(*PurifyAnimation, "camera_purify", "camera_idle");
}
void CameraEffectController::StartBreakEffect() {
    playOnce(*BreakAnimation, "camera_breaktime_start", "camera_idle");
}

void CameraEffectController::StartFade(bool isFadeIn, float fadeTime) {
    BlackImage->object().setActive(true);
    StartFadeIn = isFadeIn;
    StartFadeOut = !isFadeIn;
    FadeTime = fadeTime;
    SetAlpha(isFadeIn ? HalfBlack : 0);
}
void CameraEffectController::EndFade() {
    StartFadeIn = false;
    StartFadeOut = false;
    BlackImage->object().setActive(false);
}

void CameraEffectController::onFixedStep() {
    // FadeTime covers the whole way from 0 to 1, so half black takes half of it. At 3 seconds a
    // step of 0.03 changes alpha by 0.01, which makes about 50 steps. The tests below look at
    // alpha before the change, so it may pass its goal by one step.
    const float change = Time::frame() / FadeTime;
    if (StartFadeOut && alpha <= HalfBlack) SetAlpha(alpha + change);
    if (StartFadeIn && alpha > 0) SetAlpha(alpha - change);
}
void CameraEffectController::SetAlpha(float to) {
    alpha = to;
    BlackImage->color = {0, 0, 0, alpha};
}
