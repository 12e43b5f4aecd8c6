/*
 * Keeps a list of the shown cameras, from which those of the screen are looked up by layer, and
 * converts between pixels and world units. A camera that was asked for its picture drops out of
 * the lookup by layer and takes its pixel count from pictureSize.
 */
#include "platform/Camera.h"

#include "core/base/Static.h"
#include "platform/SceneObject.h"
#include "platform/Screen.h"
#include "platform/Sprite.h"

COMPONENT(Camera);

namespace {
Static<std::vector<Ref<Camera>>> shown;
}

Rect View::world() const {
    // The width follows from the shape of the picture: 1080 x 1920 pixels with a halfHeight of 9.6
    // give half = (5.4, 9.6).
    const Vec2 half = pixels * (halfHeight / pixels.y);
    return {center.x - half.x, center.y - half.y, 2 * half.x, 2 * half.y};
}
Vec2 View::toWorld(Vec2 pixel) const {
    return center + (pixel - pixels * 0.5f) * (1 / pixelsPerUnit());
}
Vec2 View::toPixel(Vec2 world) const {
    return (world - center) * pixelsPerUnit() + pixels * 0.5f;
}

void Camera::describe(ComponentType& type) {
    type.FIELDS(size, enabled, background, layers, order, pictureSize);
}

void Camera::onShown() {
    shown->push_back(this);
}
void Camera::onHidden() {
    std::erase(*shown, Ref<Camera>(this));
}

Shared<Sprite> Camera::picture() {
    // Made once, so each caller gets the same sprite; a later change of pictureSize does not reach
    // the texture made here.
    if (_picture) return _picture;
    _picture = New;
    _picture->name = object().name;
    _picture->size = pictureSize;
    _picture->area = {0, 0, pictureSize.x, pictureSize.y};
    _picture->texture = make<Texture>(int(pictureSize.x), int(pictureSize.y));
    return _picture;
}

bool Camera::sees(Layer layer) const {
    return layers.contains(layer);
}

View Camera::view() const {
    return {object().worldPosition().xy(), size, _picture ? pictureSize : Screen::pixels()};
}

std::vector<Camera*> Camera::all() {
    std::vector<Camera*> cameras;
    for (const Ref<Camera>& camera : *shown) {
        if (camera && camera->enabled) cameras.push_back(camera.get());
    }
    // Stable, so that cameras of equal order stay in the order in which they were shown.
    std::stable_sort(cameras.begin(), cameras.end(),
                     [](const Camera* a, const Camera* b) { return a->order < b->order; });
    return cameras;
}

Camera* Camera::of(Layer layer) {
    for (Camera* camera : all()) {
        if (!camera->hasPicture() && camera->sees(layer)) return camera;
    }
    return nullptr;
}

View Camera::viewOf(Layer layer) {
    if (const Camera* camera = of(layer)) return camera->view();
    return {{}, Screen::designSize().y / 2, Screen::pixels()};
}
