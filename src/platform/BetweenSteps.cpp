/*
 * Smooths the picture between fixed steps: onFixedStep notes how far the parent moved, and onFrame
 * shifts this object from its home by a part of that move. With a move of 0.2 and half a step
 * gone, it stands 0.1 further.
 */
#include "platform/BetweenSteps.h"

#include "platform/Runtime.h"
#include "platform/SceneObject.h"

COMPONENT(BetweenSteps);

void BetweenSteps::onStarted() {
    _home = object().position();
    _lastPlace = object().parent()->worldPosition();
}

void BetweenSteps::onFixedStep() {
    constexpr float Jump = 1;  // units: it was put elsewhere
    const Vec3 place = object().parent()->worldPosition();
    const Vec3 move = place - _lastPlace;
    _lastMove = move.length() < Jump ? move : Vec3();
    _lastPlace = place;
}

void BetweenSteps::onFrame() {
    object().setPosition(_home + _lastMove * Time::partOfStep());
}
