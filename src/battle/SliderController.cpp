/*
 * Drives two sliders over one range, one that drops at once and one that follows. SetSliderValue
 * fills both and comes before the first hit; ApplySliderValue lowers the front one and restarts
 * the clock that later UpdateSliderLerp(false) calls advance.
 */
#include "battle/SliderController.h"

#include "core/base/Numbers.h"
#include "platform/Image.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Slider.h"

COMPONENT(SliderController);

void SliderController::describe(ComponentType& type) {
    type.REFERENCES(CurrentSlider, LerpSlider, CurrentSliderImage, LerpSliderImage);
    type.FIELDS(LerpTime);
}

void SliderController::SetSliderValue(int64_t maxValue, Color color, float lerpTime) {
    const auto full = static_cast<float>(maxValue);
    for (const Ref<Slider>& slider : {CurrentSlider, LerpSlider}) {
        slider->setRange(0, full);
        slider->setValue(full);
    }
    const float gray = luminance(color);
    CurrentSliderImage->color = color;
    LerpSliderImage->color = color * Color{gray, gray, gray, gray};
    LerpTime = lerpTime;
}

int64_t SliderController::ApplySliderValue(int64_t value) {
    const float before = CurrentSlider->value();
    // From 100, a value of 30 leaves 70 and returns 0; a value of 130 empties the bar and returns
    // the other 30.
    const float left = before - static_cast<float>(value);
    if (left > 0) {
        CurrentSlider->setValue(left);
        UpdateSliderLerp(true);
        return 0;
    }
    CurrentSlider->setValue(0);
    return toLong(static_cast<float>(value) - before);
}

void SliderController::UpdateSliderLerp(bool reset) {
    if (reset) {
        count = 1;
        currentTime = 0;
    } else {
        ++count;
        // The count starts at 1 and grows first, so the steps are a half, a third, a quarter of
        // the frame time.
        currentTime += Time::frame() / static_cast<float>(count);
    }
    LerpSlider->setValue(blend(LerpSlider->value(), CurrentSlider->value(), currentTime / LerpTime));
}

int64_t SliderController::GetCurrentValue() const {
    return toLong(CurrentSlider->value());
}
int64_t SliderController::GetLerpValue() const {
    return toLong(LerpSlider->value());
}
