#pragma once
#include "platform/Component.h"
#include "platform/Geometry.h"

class Image;
class Slider;

/// A health bar of two: the front one jumps to the new value, the one behind it catches up.
class SliderController : public Component {
public:
    void describe(ComponentType& type);

    Ref<Slider> CurrentSlider, LerpSlider;
    Ref<Image> CurrentSliderImage, LerpSliderImage;
    float LerpTime = 0.5f;

    void SetSliderValue(int64_t maxValue, Color color, float lerpTime);
    /// Lowers the front bar and gives back what it could not take.
    int64_t ApplySliderValue(int64_t value);
    /// reset: the catching up begins anew.
    void UpdateSliderLerp(bool reset);
    int64_t GetCurrentValue() const;
    int64_t GetLerpValue() const;
    /// The bar behind has as good as arrived at nothing.
    bool IsEnd() const { return GetLerpValue() < 2; }

private:
    float currentTime = 0;
    int count = 0;
};
