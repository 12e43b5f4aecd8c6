#pragma once
#include "platform/Component.h"

class Clips;
class Plain;

/// What lies over the whole picture for a moment.
class CameraEffectController : public Component {
public:
    void describe(ComponentType& type);

    Ref<Plain> BlackImage;
    Ref<Clips> DmgAnimation, PurifyAnimation, BreakAnimation;
    bool StartFadeIn = false;
    bool StartFadeOut = false;
    float alpha = 0;     // of the black
    float FadeTime = 3;  // seconds from clear to black

    void StartDamageFilter();
    void StartPurifyEffect();
    void StartBreakEffect();

    /// Out: to half black, where it stays. In: back from there.
    void StartFade(bool isFadeIn, float fadeTime);
    void EndFade();

protected:
    void onFixedStep() override;

private:
    void SetAlpha(float to);
};
