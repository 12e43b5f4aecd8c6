/*
 * Moves objects over time. moveX, jump and spin note where the object stands and hand start a
 * function that places it for any part of the way. The Animate phase calls these functions once a
 * frame from one shared list and removes what has ended or lost its object.
 */
#include "platform/Tween.h"

#include "core/base/Static.h"
#include "platform/Element.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

namespace {
enum class Kind { MoveX, Jump, Spin };

struct Tween {
    Ref<SceneObject> object;
    Kind kind;
    /// Puts the object where it belongs after a part of the way, 1 being the end.
    std::function<void(SceneObject&, double)> place;
    float seconds;
    bool endless = false;
    double passed = 0;
};
Static<std::vector<Tween>> running;

// The old motion goes even if the new one takes no time. Without time the object is put at its end
// at once, but an endless motion has no end and does nothing.
void start(Tween tween) {
    std::erase_if(*running,
                  [&](const Tween& old) { return old.object == tween.object && old.kind == tween.kind; });
    if (tween.seconds <= 0) {
        if (!tween.endless) tween.place(*tween.object, 1);
        return;
    }
    running->push_back(std::move(tween));
}

const PhaseHook advance(Phase::Animate, 0, [] {
    const float time = Time::frame();
    // The list is being walked here, so a place function must not start or stop tweens.
    std::erase_if(*running, [&](Tween& tween) {
        if (!tween.object) return true;
        tween.passed += time;
        // What is due within this frame but for the rounding of times is done.
        const bool ends = !tween.endless && tween.passed >= tween.seconds - 1e-4;
        // Exactly 1 at the end, because the place functions compare with it to hit their target
        // without rounding.
        tween.place(*tween.object, ends ? 1 : tween.passed / tween.seconds);
        return ends;
    });
});
}  // namespace

void moveX(Element& element, float x, float seconds, bool wholePixels) {
    const float from = element.anchoredPosition().x;
    // Holds the element by a Ref of its own, besides the object's. Only x is its business: y is
    // read anew each time, so others may change it meanwhile.
    start({&element.object(), Kind::MoveX,
           [=, moved = Ref<Element>(&element)](SceneObject&, double part) {
               if (!moved) return;
               // Halfway, left is 0.25: from 0 to 100 the element is already at 75.
               const auto left = float((1 - part) * (1 - part));  // fast at first, then gently
               const float now = from * left + x * (1 - left);
               moved->setAnchoredPosition({part == 1     ? x
                                           : wholePixels ? std::round(now)
                                                         : now,
                                           moved->anchoredPosition().y});
           },
           seconds});
}

void jump(SceneObject& object, Vec3 target, float height, float seconds) {
    const Vec3 from = object.position();
    start({&object, Kind::Jump,
           [=](SceneObject& moved, double part) {
               // Zero at both ends and the full height halfway; at a quarter of the way it is 0.75
               // of it.
               const Vec3 arc{0, float(4 * height * part * (1 - part)), 0};
               moved.setPosition(part == 1 ? target : lerp(from, target, float(part)) + arc);
           },
           seconds});
}

// The seconds are for one turn. With 90 degrees and 3 turns, halfway is 135 degrees. An endless
// spin counts as one turn whose part grows beyond 1.
void spin(SceneObject& object, float degrees, float seconds, int turns) {
    const Rotation from = object.rotation();
    const float parts = turns > 0 ? float(turns) : 1;
    start({&object, Kind::Spin,
           [=](SceneObject& turned, double part) {
               const auto angle = float(std::fmod(double(degrees) * parts * part, 360));
               // Whole circles give back the first rotation itself, free of rounding.
               turned.setRotation(angle == 0 ? from : from * Rotation::degrees(0, 0, angle));
           },
           seconds * parts, turns <= 0});
}

void stopTweens(SceneObject& object) {
    std::erase_if(*running, [&](const Tween& tween) { return tween.object == &object; });
}
