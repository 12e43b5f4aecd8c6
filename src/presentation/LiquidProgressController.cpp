/*
 * Drives a liquid's progress value up and down with the time that passes.
 */
#include "presentation/LiquidProgressController.h"

#include <cmath>

#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/SpriteRenderer.h"

COMPONENT(LiquidProgressController);

void LiquidProgressController::describe(ComponentType& type) {
    type.REFERENCES(LiquidRenderer);
    type.FIELDS(DelayCoef);
}

void LiquidProgressController::onFrame() {
    AccumulatedTime += Time::frame() * DelayCoef;
    // The absolute sine stays between 0 and 1; a DelayCoef of 0.5 gives a rise and fall about
    // every 6.3 seconds.
    LiquidRenderer->setLook("_Progress", std::abs(std::sin(AccumulatedTime)));
}
