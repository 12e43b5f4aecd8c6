/*
 * Runs a skeletal model. Each frame onAnimate() advances the tracks, poses the bones from them,
 * moves the pivots along and last calls the operations of the events that came up. draw() combines
 * the pose of each slot's bone with the part shown in that slot. setFile() has to come before
 * playing or posing, since it sizes the parts and the pose. Skins, cleared slots and picture
 * changes all go through show(), which fills the slots.
 */
#include "platform/Model.h"

#include "platform/Draw.h"
#include "platform/Log.h"
#include "platform/ModelRenderer.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

COMPONENT(Model);

void Model::describe(ComponentType& type) {
    type.OPTIONAL(_pivots);
    type.FIELDS(keepWhenHidden);
    // The names in _parts are pointers to strings of the file, so _parts has to go together with
    // _file.
    type.copied(_file, _skin, _parts, _pose);  // no running animation is shared with the original
}

std::unique_ptr<SceneObject> Model::createTemplate(const Shared<const ModelFile>& file, std::string name) {
    std::unique_ptr<SceneObject> made = SceneObject::createTemplate(std::move(name));
    Model& model = made->add<Model>();
    made->add<ModelRenderer>();
    model.setFile(file);
    // Added in the file's order, because pose() pairs _pivots[i] with the file's pivots[i].
    for (const ModelFile::Pivot& pivot : file->pivots) {
        SceneObject& object = made->addTemplateChild(pivot.name);
        object.setPosition({pivot.point.x, pivot.point.y, 0});
        model._pivots.add(&object);
    }
    for (const std::string& each : file->components) {
        const ComponentType* type = ComponentType::named(each);
        if (!type) fail("no component class " + each);
        Component& component = made->add(*type);
        // A pivot is put into the component's reference field of the same name; pivots without
        // such a field are passed over.
        for (const Ref<SceneObject>& pivot : model._pivots) {
            const ComponentType::Reference* reference = type->reference(pivot->name);
            if (reference)
                reference->put(static_cast<char*>(type->whole(component)) + reference->offset, *pivot);
        }
    }
    return made;
}

void Model::setFile(Shared<const ModelFile> file) {
    _file = std::move(file);
    // The comparison serves as index: with the default skin alone it is 0, with "default" and
    // "red" it is 1, so the first skin after the default is worn.
    _skin = _file->skins[_file->skins.size() > 1];
    _parts.assign(_file->slots.size(), {});
    _tracks.clear();
    _pose.rest(*_file);
    resetSlots();
}

const ModelFile& Model::file() const {
    if (!_file) fail("a model without a file");
    return *_file;
}

// ---- skins and slots

bool Model::setSkin(std::string_view name) {
    for (const auto& skin : skins()) {
        if (skin->name == name) return setSkin(skin);
    }
    return false;
}

bool Model::setSkin(const Shared<ModelSkin>& skin) {
    if (!skin) return false;
    _skin = skin;
    // Looks up the names now shown once more in the new skin. A cleared slot has a null name and
    // stays empty.
    for (size_t slot = 0; slot < _parts.size(); ++slot) show(static_cast<int>(slot), _parts[slot].name);
    return true;
}

void Model::clearSlot(int slot) {
    show(slot, nullptr);
}

void Model::resetSlots() {
    for (size_t slot = 1; slot < _parts.size(); ++slot)
        show(static_cast<int>(slot), &_file->slots[slot].name);
}

// Keeps the pointer, not the text, so the name must outlive its stay in the slot. A part that the
// current skin lacks comes from the default skin; if that lacks it too, the slot is empty but
// remembers the name for the next setSkin().
void Model::show(int slot, const std::string* name) {
    if (slot < 0 || slot >= static_cast<int>(_parts.size())) failIndex(slot, _parts.size());
    const ModelPart* part = nullptr;
    if (name) {
        part = _skin->find(slot, *name);
        if (!part) part = _file->skins[0]->find(slot, *name);
    }
    _parts[slot] = {name, part ? *part : ModelPart()};
}

// ---- animations

float Model::duration(std::string_view name) const {
    // The reader refuses durations of 0 or less, so 0 can only mean an unknown animation.
    const ModelAnimation* animation = file().animation(name);
    return animation ? animation->duration : 0;
}

Shared<PlayedAnimation> Model::play(int track, std::string_view name, bool loop) {
    return _tracks.play(file(), track, name, loop);
}

Shared<PlayedAnimation> Model::queue(int track, std::string_view name, bool loop, float delay) {
    return _tracks.queue(file(), track, name, loop, delay);
}

void Model::onEvent(const std::string& name, std::function<void()> operation) {
    for (auto& [known, present] : _operations) {
        if (known == name) {
            present = std::move(operation);
            return;
        }
    }
    _operations.emplace_back(name, std::move(operation));
}

void Model::onAnimate() {
    if (!_file) return;
    _events.clear();
    _tracks.advance(Time::frame(), _events);
    pose(Time::frame());
    // Only now: what an event calls may play something else.
    for (size_t i = 0; i < _events.size(); ++i) {
        for (size_t k = 0; k < _operations.size(); ++k) {
            if (_operations[k].first != *_events[i]) continue;
            // A copy, since the operation may itself call onEvent() and so replace or move the
            // function that is running.
            const auto operation = _operations[k].second;
            guarded("a model's event " + *_events[i], operation);
            break;
        }
    }
}

void Model::onHidden() {
    if (keepWhenHidden || !_file) return;
    _tracks.clear();
    _pose.rest(*_file);
}

void Model::pose(float seconds) {
    const Transform& world = object().world();
    const Vec3 went = world.origin - _ground;
    _ground = world.origin;
    // In the model's own directions; a jump to another place throws nothing about.
    Vec2 moved{dot(went, world.axisX), dot(went, world.axisY)};
    // The dot products still carry the axes' length, so they are divided by its square: at scale
    // 2, a step of 1 in the world gives 2 / 4 = 0.5 in the model. The lower bound keeps a model
    // scaled to nothing from dividing by zero.
    moved = moved * (1 / std::max(dot(world.axisY, world.axisY), 1e-6f));
    if (moved.length() > 1) moved = {};
    _pose.follow(file(), _tracks, seconds, moved);
    poseSlots();
    for (int i = 0; i < _pivots.count(); ++i) {
        const ModelFile::Pivot& pivot = _file->pivots[i];
        if (!_pivots[i]) continue;
        const Vec2 point = _pose[pivot.bone] * pivot.point;
        _pivots[i]->setPosition({point.x, point.y, 0});
    }
}

/// Slots whose picture changes show their first one unless a running animation says otherwise.
void Model::poseSlots() {
    if (_tracks.all().empty()) return;
    for (size_t slot = 1; slot < _parts.size(); ++slot) {
        if (!_file->slots[slot].changes) continue;
        const std::string* name = &_file->slots[slot].name;
        // The last change that is due wins, and a higher track beats a lower one. With closed eyes
        // at 0.2 and open ones at 0.3, the moment 0.25 shows them closed.
        for (const ModelTracks::Track& track : _tracks.all()) {
            const float moment = track.now->moment();
            for (const auto& change : track.now->animation()->changes) {
                if (change.slot == static_cast<int>(slot) && change.time <= moment) name = &change.part;
            }
        }
        // Compares addresses, not texts: equal texts at two addresses merely cause another lookup.
        if (_parts[slot].name != name) show(static_cast<int>(slot), name);
    }
}

// ---- drawing

void Model::draw(DrawList& list, const Transform& place, Color color, const Look& look) const {
    const auto flat = [&](Vec2 p) {
        return Vec2{place.axisX.x * p.x + place.axisY.x * p.y, place.axisX.y * p.x + place.axisY.y * p.y};
    };
    const Vec2 ground = place.origin.xy();
    for (size_t slot = 1; slot < _parts.size(); ++slot) {
        const ModelPart& part = _parts[slot].part;
        if (!part.sprite()) continue;
        const ModelPose::Place& bone = _pose[_file->slots[slot].bone];
        // Carries the bone's place from the model's plane into the scene; only the origin takes
        // the ground point, as directions do not shift.
        const ModelPose::Place there{flat(bone.right), flat(bone.up), flat(bone.origin) + ground};
        const auto& drawn = part.corners();
        list.quad(part.sprite()->texture,
                  {there * drawn[0], there * drawn[1], there * drawn[2], there * drawn[3]},
                  part.sprite()->area, color, look);
    }
}
