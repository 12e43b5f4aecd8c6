/*
 * Turns the shown scene into draw lists, one shot per camera, and hands them to the GL device. In
 * the draw phase, draw() first has the enabled drawables collected into _entries and sorted, then
 * fills a shot for each camera without a picture. The pictures of the other cameras are drawn
 * next, from the same _entries, and the screen comes last. So shoot() has to run before
 * drawPictures(), which reads both _entries and _shots.
 */
#include "platform/SceneDrawing.h"

#include "platform/GlDevice.h"
#include "platform/Log.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Sprite.h"

namespace {
uint32_t bitOf(Layer layer) {
    return 1u << numberOf(layer);
}
uint32_t bitsOf(const Camera& camera) {
    uint32_t bits = 0;
    for (const Layer layer : camera.layers) bits |= bitOf(layer);
    return bits;
}

const PhaseHook hook(Phase::Draw, 0, [] {
    static SceneDrawing& drawing = *new SceneDrawing;
    if (GlDevice::get()) drawing.draw();
});
}  // namespace

void SceneDrawing::collect(const SceneObject& object) {
    if (!object.isShown()) return;
    for (const auto& component : object.components()) {
        if (!(component->type().hooks & ComponentType::Draw)) continue;
        // The Draw flag of the type has to vouch for this cast, as nothing is checked at run time.
        auto& drawable = static_cast<Drawable&>(*component);
        if (drawable.enabled) {
            _entries.push_back({&drawable, drawable.order, int(_entries.size())});
        }
        // Such a drawable ends the walk here, even while it is disabled: neither later components
        // nor the children are collected.
        if (drawable.drawsSubtree()) return;
    }
    for (const auto& child : object.children()) collect(*child);
}

void SceneDrawing::shoot(Shot& shot, const View& view, uint32_t layers) {
    shot.view = view;
    shot.list.clear();
    shot.list.view = view.world();
    shot.list.pixelsPerUnit = view.pixelsPerUnit();
    for (const Entry& entry : _entries) {
        if (!(bitOf(entry.drawable->layer) & layers)) continue;
        // A drawable that throws is reported, and the rest of the shot is still filled.
        try {
            entry.drawable->draw(shot.list);
        } catch (const std::exception& failure) {
            reportFailure(entry.drawable->type().name + "::draw", failure);
        }
    }
}

const std::vector<SceneDrawing::Shot>& SceneDrawing::shoot() {
    _entries.clear();
    collect(Runtime::get().top());
    const auto before = [](const Entry& a, const Entry& b) {
        return a.order != b.order ? a.order < b.order : a.place < b.place;
    };
    // Entries come in tree order, so there is nothing to sort when their orders already rise along
    // it. With place as the tie-breaker no two entries are equal, so std::sort need not be stable.
    if (!std::is_sorted(_entries.begin(), _entries.end(), before)) {
        std::sort(_entries.begin(), _entries.end(), before);
    }

    size_t count = 0;
    const auto add = [&](const View& view, Color background, uint32_t layers) {
        if (count == _shots.size()) _shots.emplace_back();
        _shots[count].background = background;
        shoot(_shots[count++], view, layers);
    };
    uint32_t seen = 0;
    for (Camera* camera : Camera::all()) {
        const uint32_t layers = bitsOf(*camera);
        seen |= layers;
        if (!camera->hasPicture()) add(camera->view(), camera->background, layers);
    }
    // Scenes without a camera for their windows show them all the same.
    if (!(seen & bitOf(Layer::Ui))) add(Camera::viewOf(Layer::Ui), {0, 0, 0, 0}, bitOf(Layer::Ui));
    // Drops shots left from a frame with more cameras, whose textures drawPictures() would
    // otherwise take for shown.
    _shots.resize(count);
    return _shots;
}

void SceneDrawing::drawPictures() {
    for (Camera* camera : Camera::all()) {
        if (!camera->hasPicture()) continue;
        const Shared<Texture>& texture = camera->picture()->texture;
        const bool isShown = std::any_of(_shots.begin(), _shots.end(), [&](const Shot& shot) {
            const auto& batches = shot.list.batches();
            return std::any_of(batches.begin(), batches.end(),
                               [&](const DrawList::Batch& batch) { return batch.texture == texture; });
        });
        if (!isShown) continue;
        shoot(_picture, camera->view(), bitsOf(*camera));
        GlDevice::get()->draw(_picture.list, _picture.view, camera->background, texture.get());
    }
}

void SceneDrawing::draw() {
    GlDevice& device = *GlDevice::get();
    shoot();
    device.beginFrame();
    drawPictures();
    for (const Shot& shot : _shots) device.draw(shot.list, shot.view, shot.background);
    device.endFrame();
}
