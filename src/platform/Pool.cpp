#include "platform/Pool.h"

#include "core/base/Static.h"
#include "platform/Template.h"

namespace {
Static<Ref<SceneObject>> shelf;  // where all idle objects stand

SceneObject& findShelf() {
    if (!*shelf) {
        SceneObject& made = SceneObject::create("pools");
        made.keepAcrossScenes();
        made.setActive(false);
        shelf = &made;
    }
    return **shelf;
}
}  // namespace

Pool::Pool(Shared<Template> original, int capacity) : _original(std::move(original)), _capacity(capacity) {}

Ref<SceneObject> Pool::take(SceneObject* parent) {
    if (!_original) return nullptr;
    while (!_idle.empty()) {
        const Ref<SceneObject> object = _idle.back();
        _idle.pop_back();
        if (!object) continue;
        object->setParent(parent);
        object->setActive(true);
        return object;
    }
    SceneObject& made = _original->copy(parent);
    made.setActive(true);
    return &made;
}

void Pool::giveBack(const Ref<SceneObject>& object) {
    if (!object || std::find(_idle.begin(), _idle.end(), object) != _idle.end()) return;
    std::erase(_idle, nullptr);
    if (int(_idle.size()) >= _capacity) return discard(object);
    object->setActive(false);
    object->setParent(&findShelf());
    _idle.push_back(object);
}

void Pool::discard(const Ref<SceneObject>& object) {
    if (object) SceneObject::destroy(object);
}

void Pool::clear() {
    for (const Ref<SceneObject>& object : std::exchange(_idle, {})) discard(object);
}
