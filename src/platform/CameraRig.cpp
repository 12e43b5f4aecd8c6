/*
 * Each frame blends the weights of the targets, fits the zoom and then moves the camera to the
 * weighted middle, held within the limits and shifted by the running shakes. The middle is kept
 * without limits and shakes, so neither disturbs the approach to the targets. Likewise the start
 * size is kept apart from the size that the zoom has set.
 */
#include "platform/CameraRig.h"

#include <numbers>

#include "core/base/RandomSource.h"
#include "platform/Camera.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

COMPONENT(CameraRig);

namespace {
/// Of a distance that is closed by and by, the part that goes in this frame.
float share(float seconds, float slowness) {
    // Independent of the frame rate: with a slowness of 0.12, one frame of 0.12 s closes 63 % of
    // the distance, and so do two of 0.06 s.
    return slowness > 0 ? 1 - std::exp(-seconds / slowness) : 1;
}
constexpr float Margin = 1.5f;  // units between a target and the edge of the view
}  // namespace

void ShakePreset::describe(Shape& shape) {
    shape.FIELDS(name, seconds, strengthX, strengthY, perSecond);
}

void CameraRig::describe(ComponentType& type) {
    type.OPTIONAL(camera);
    type.FIELDS(zoomToFit, maxZoomOut, defaultMaxZoomOut, slowness, _shakes);
}

void CameraRig::onStarted() {
    if (!camera) camera = object().getInChildren<Camera>();
    if (camera && _startSize <= 0) _startSize = camera->size;
}

void CameraRig::addTarget(SceneObject& object, float influenceX, float influenceY, float seconds,
                          Vec2 offset) {
    // An object has one entry at most, so adding it again starts its blending anew.
    removeTarget(&object);
    _targets.push_back({.object = &object,
                        .influence = {influenceX, influenceY},
                        .offset = offset,
                        .weight = seconds > 0 ? 0.0f : 1.0f,
                        .blending = seconds > 0 ? 1 / seconds : 0});
}

void CameraRig::removeTarget(const Ref<SceneObject>& object, float seconds) {
    if (seconds <= 0) {
        std::erase_if(_targets, [&](const Target& target) { return target.object == object; });
        return;
    }
    for (Target& target : _targets) {
        if (target.object != object) continue;
        // The weight falls by this much a second, so a target still at 0.5 is gone in half the
        // time.
        target.blending = -1 / seconds;
        target.isLeaving = true;
    }
}

const std::vector<CameraRig::Target>& CameraRig::targets() {
    std::erase_if(_targets, [](const Target& target) { return !target.object; });
    return _targets;
}
bool CameraRig::hasTarget(const Ref<SceneObject>& object) const {
    return std::any_of(_targets.begin(), _targets.end(), [&](const Target& target) {
        return target.object && target.object == object && !target.isLeaving;
    });
}

void CameraRig::setLimits(float left, float right, float top, float bottom) {
    _limits = Rect{left, bottom, right - left, top - bottom};
}
void CameraRig::setScreenSize(float halfHeight) {
    if (!camera) onStarted();
    camera->size = halfHeight;
    _fittedSize = 0;
}
void CameraRig::resetStartSize() {
    if (!camera) onStarted();
    // If the zoom has grown the view from 9.6 to 12, the size equals _fittedSize and the start
    // stays 9.6.
    if (camera->size != _fittedSize) _startSize = camera->size;
}

void CameraRig::onAnimate() {
    if (!camera) return;
    const float seconds = Time::frame();
    // First, because it drops destroyed objects, which fit and follow use without a check. The
    // zoom precedes follow so that the limits apply to the new size.
    blendTargets(seconds);
    if (zoomToFit) fit(seconds);
    follow(seconds);
}

void CameraRig::blendTargets(float seconds) {
    for (Target& target : _targets) {
        target.weight = std::clamp(target.weight + target.blending * seconds, 0.0f, 1.0f);
    }
    std::erase_if(_targets, [](const Target& target) {
        return !target.object || (target.isLeaving && target.weight <= 0);
    });
}

void CameraRig::follow(float seconds) {
    Vec2 sum, influence;
    for (const Target& target : _targets) {
        const Vec2 part = target.influence * target.weight;
        // Each axis has its own average: with targets at x 0 of influence 1 and at x 10 of
        // influence 3, the middle is 30 / 4 = 7.5.
        sum = sum + (target.object->worldPosition().xy() + target.offset) * part;
        influence = influence + part;
    }
    // _shift is still that of the last frame; left in, each shake would become part of the place.
    const Vec2 present = camera->object().worldPosition().xy() - _shift;
    Vec2 middle = _middle.value_or(present);
    const auto approach = [&](float& from, float sum, float influence) {
        if (influence <= 0) return;
        const float to = sum / influence;
        // The first target is reached at once, as there is no _middle yet to move from.
        from += (to - from) * (_middle ? share(seconds, slowness) : 1);
    };
    approach(middle.x, sum.x, influence.x);
    approach(middle.y, sum.y, influence.y);
    if (!_targets.empty()) _middle = middle;

    const Rect seen = camera->view().world();
    if (_limits) {
        // A view larger than its limits shows as much outside on both sides.
        const auto hold = [](float at, float half, float low, float length) {
            // In limits from 0 to 30, a half of 5 allows 5 to 25. The first case also spares clamp
            // a lower bound above the upper one.
            return 2 * half >= length ? low + length / 2 : std::clamp(at, low + half, low + length - half);
        };
        middle = {hold(middle.x, seen.width / 2, _limits->x, _limits->width),
                  hold(middle.y, seen.height / 2, _limits->y, _limits->height)};
    }
    // Added after the limits, so a shake may show a little beyond them.
    _shift = shaken(seconds);
    const Vec2 at = middle + _shift;
    camera->object().setWorldPosition({at.x, at.y, camera->object().worldPosition().z});
}

void CameraRig::fit(float seconds) {
    const Rect seen = camera->view().world();
    const float widthOfHeight = seen.width / seen.height;
    const Vec2 middle = _middle.value_or(Vec2{seen.x + seen.width / 2, seen.y + seen.height / 2});
    float needed = _startSize;
    for (const Target& target : _targets) {
        if (target.isLeaving) continue;
        const Vec2 away = target.object->worldPosition().xy() + target.offset - middle;
        // The size is half a height, so a distance to the side is divided by the shape: 6 units
        // away at 0.5625 needs (6 + 1.5) / 0.5625 = 13.3.
        needed = std::max({needed, std::abs(away.y) + Margin, (std::abs(away.x) + Margin) / widthOfHeight});
    }
    float most = _startSize * maxZoomOut;
    if (_limits) most = std::min({most, _limits->height / 2, _limits->width / 2 / widthOfHeight});
    // The start size wins over smaller limits, so the zoom never aims below it.
    const float size = std::max(_startSize, std::min(needed, most));
    camera->size += (size - camera->size) * share(seconds, slowness * 4);
    _fittedSize = camera->size;
}

void CameraRig::shake(std::string_view preset) {
    const ShakePreset* found = nullptr;
    for (const ShakePreset& each : _shakes) {
        if (preset.empty() || each.name == preset) {
            found = &each;
            break;
        }
    }
    if (!found) return;
    _running.push_back({*found, 0, effectRandom().real(0, 6)});
}

Vec2 CameraRig::shaken(float seconds) {
    Vec2 sum;
    for (Shake& each : _running) {
        each.time += seconds;
        const float left = std::max(0.0f, 1 - each.time / each.preset.seconds);
        const float swing = each.time * each.preset.perSecond * std::numbers::pi_v<float> + each.phase;
        // Squared, the strength fades fast: halfway through, a quarter is left. The factor 1.3
        // keeps x and y out of step.
        sum = sum +
              Vec2{each.preset.strengthX * std::sin(swing), each.preset.strengthY * std::cos(swing * 1.3f)} *
                  (left * left);
    }
    std::erase_if(_running, [](const Shake& each) { return each.time >= each.preset.seconds; });
    return sum;
}
