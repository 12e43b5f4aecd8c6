/*
 * Keeps the scene tree, in which an object owns its components and children. Objects join the
 * scene through enter() and leave their parent through takeFromParent(); refreshShown() settles
 * who is shown and runs the component hooks for it. Copying builds a detached tree first and
 * enters it last, so that those hooks meet a finished copy. destroy() only marks and queues an
 * object, while end() runs the last hooks and frees it. World places are computed on demand and
 * forgotten by placeChanged().
 */
#include "platform/SceneObject.h"

#include "platform/Log.h"
#include "platform/Runtime.h"

namespace {
int lastInstanceId = 0;
}

SceneObject::SceneObject() : _instanceId(++lastInstanceId) {}

SceneObject::~SceneObject() {
    // Children first, so that no component sees a parent half gone.
    _children.clear();
    // The runtime must let go of the components here, as they are freed right after this body.
    for (const auto& component : _components) Runtime::get().remove(*component);
}

SceneObject& SceneObject::create(std::string name, SceneObject* parent) {
    std::unique_ptr<SceneObject> made(new SceneObject);
    // The reference stays good after made is moved, because the object itself does not move in
    // memory.
    SceneObject& object = *made;
    object.name = std::move(name);
    object.enter(parent, std::move(made));
    object.refreshShown();
    return object;
}

std::unique_ptr<SceneObject> SceneObject::createTemplate(std::string name) {
    std::unique_ptr<SceneObject> made(new SceneObject);
    made->name = std::move(name);
    made->_template = true;
    return made;
}

SceneObject& SceneObject::addTemplateChild(std::string name) {
    auto made = createTemplate(std::move(name));
    SceneObject& object = *made;
    // Linked by hand instead of through enter(), so no component hook runs for a template.
    object._parent = this;
    _children.push_back(std::move(made));
    return object;
}

std::unique_ptr<SceneObject> SceneObject::takeOutOfTemplate() {
    if (!_template) fail(name + " is no template");
    // The old parent's components are told while _parent still points to it, so _parent is cleared
    // only afterwards. The object remains a template, now owned by the caller.
    std::unique_ptr<SceneObject> self = takeFromParent();
    _parent = nullptr;
    placeChanged();
    return self;
}

// ---- copying

SceneObject& SceneObject::copy(const SceneObject& original, SceneObject* parent) {
    // Three passes over the original: the first makes every copy and notes it in _copy, the second
    // uses these notes to turn references towards the copies, the third clears them. The second
    // cannot be merged into the first, since a reference may point to an object that is copied
    // later.
    std::unique_ptr<SceneObject> made = copyTree(original);
    moveReferences(original);
    forgetCopies(original);
    SceneObject& object = *made;
    object.enter(parent, std::move(made));
    object.refreshShown();
    return object;
}

std::unique_ptr<SceneObject> SceneObject::copyTree(const SceneObject& original) {
    // Flags not listed below start afresh: the copy of a template is no template unless its new
    // parent is one, and the copy of a kept object is not kept.
    std::unique_ptr<SceneObject> made(new SceneObject);
    SceneObject& object = *made;
    object.name = original.name;
    object.tag = original.tag;
    object._position = original._position;
    object._rotation = original._rotation;
    object._scale = original._scale;
    object._active = original._active;
    original._copy = &object;
    object._components.reserve(original._components.size());
    for (const auto& component : original._components) {
        Component* copy = component->_type->create();
        copy->_object = &object;
        copy->_type = component->_type;
        component->_type->copyMembers(*component, *copy);
        component->_copy = copy;
        object._components.emplace_back(copy);
    }
    object._children.reserve(original._children.size());
    for (const auto& child : original._children) {
        object._children.push_back(copyTree(*child));
        object._children.back()->_parent = &object;
    }
    return made;
}

void SceneObject::moveReferences(const SceneObject& original) {
    for (const auto& component : original._components) {
        component->_type->moveIntoCopy(*component->_copy);
    }
    for (const auto& child : original._children) moveReferences(*child);
}

// Walks from this object up to the root and takes the first match in component order. A given type
// must match exactly; a derived one does not count.
Component* SceneObject::offering(std::string_view operation, const ComponentType* type) const {
    for (const SceneObject* object = this; object; object = object->_parent) {
        for (const auto& component : object->_components) {
            if (type && component->_type != type) continue;
            if (component->_type->operation(operation)) return component.get();
        }
    }
    return nullptr;
}

void SceneObject::forgetCopies(const SceneObject& original) {
    original._copy = nullptr;
    for (const auto& component : original._components) component->_copy = nullptr;
    for (const auto& child : original._children) forgetCopies(*child);
}

// ---- components

Component& SceneObject::add(const ComponentType& type) {
    std::unique_ptr<Component> made(type.create());
    Component& component = *made;
    component._object = this;
    component._type = &type;
    _components.push_back(std::move(made));
    // The component hears of its parent at once, even in a hidden object. Creation and showing
    // then wait for refreshShown().
    component.onParentChanged();
    if (_shown) {
        component._shown = true;
        create(component);
        // onCreated() may have hidden the object again, so the flag is read once more.
        if (component._shown) guarded(type.name, "::onShown", [&] { component.onShown(); });
    }
    return component;
}

void SceneObject::create(Component& component) {
    // Queued at each showing until it has started, whereas onCreated() runs once.
    if (!component._started) Runtime::get()._starting.push_back(&component);
    if (component._created) return;
    // Set before the hook, so that a hook which hides and shows the object does not get here a
    // second time.
    component._created = true;
    Runtime::get().add(component);
    guarded(component._type->name, "::onCreated", [&] { component.onCreated(); });
}

void SceneObject::hide(Component& component) {
    component._shown = false;
    Runtime::get().stopRoutines(component);
    guarded(component._type->name, "::onHidden", [&] { component.onHidden(); });
}

// ---- shown and hidden

void SceneObject::setActive(bool active) {
    if (_active == active) return;
    _active = active;
    // Below a hidden parent this changes nothing yet; the new _active counts once the parent is
    // shown.
    refreshShown();
    tellParent();
}

void SceneObject::refreshShown() {
    // First the flags of the whole tree, then the hooks: each of them sees the others in place.
    std::vector<Ref<Component>> shown, hidden;
    const auto settle = [&](const auto& self, SceneObject& object, bool parentShown) -> void {
        const bool now = parentShown && object._active && !object._template;
        // What is below depends on this flag and on flags of its own, so an unchanged flag ends
        // the walk. If A is hidden and its child C was inactive already, C is not touched and its
        // components hear nothing.
        if (now == object._shown) return;
        object._shown = now;
        for (const auto& component : object._components) {
            (now ? shown : hidden).push_back(component.get());
            // Hidden components keep their flag until hide() clears it, so one that a nested call
            // has hidden meanwhile is not told twice.
            if (now) component->_shown = true;
        }
        for (const auto& child : object._children) self(self, *child, now);
    };
    // Without a parent only the top of the scene is shown; a detached tree stays hidden.
    settle(settle, *this, _parent ? _parent->_shown : this == &Runtime::get().top());
    for (const auto& component : hidden) {
        if (component && component->_shown) hide(*component);
    }
    // All components are created before the first onShown() runs, so that hook can rely on its
    // neighbours, unless one was hidden in between.
    for (const auto& component : shown) {
        if (component && component->_shown) create(*component);
    }
    for (const auto& component : shown) {
        if (component && component->_shown) {
            guarded(component->_type->name, "::onShown", [&] { component->onShown(); });
        }
    }
}

// ---- the tree

std::vector<std::unique_ptr<SceneObject>>& SceneObject::siblings() const {
    if (!_parent) fail(name + " has no siblings");
    return _parent->_children;
}

// Hands ownership to the caller; dropping the result destroys the object. _parent still names the
// old parent afterwards, and tellParent() needs that to reach it.
std::unique_ptr<SceneObject> SceneObject::takeFromParent() {
    auto& all = siblings();
    const auto place = all.begin() + siblingIndex();
    std::unique_ptr<SceneObject> self = std::move(*place);
    all.erase(place);
    tellParent();
    return self;
}

// Links the object as last child and takes over what the parent passes down. It is in the list
// before any hook runs, so hooks find it in place. Callers follow up with refreshShown(), since
// _shown is not touched here.
void SceneObject::enter(SceneObject* parent, std::unique_ptr<SceneObject> self) {
    _parent = parent ? parent : &Runtime::get().top();
    if (_parent->_template) _template = true;
    refreshDoomed(_parent->_doomed);
    _parent->_children.push_back(std::move(self));
    placeChanged();
    for (const auto& component : _components) component->onParentChanged();
    tellParent();
}

void SceneObject::setParent(SceneObject* parent) {
    // isInside() counts the object itself, so this also refuses an object as its own parent.
    if (parent && parent->isInside(*this)) fail(name + " cannot be put into itself");
    enter(parent, takeFromParent());
    refreshShown();
}

SceneObject& SceneObject::child(int index) const {
    if (index < 0 || index >= childCount()) failIndex(index, childCount());
    return *_children[index];
}

SceneObject* SceneObject::childNamed(std::string_view childName) const {
    for (const auto& child : _children) {
        if (child->name == childName) return child.get();
    }
    return nullptr;
}

int SceneObject::siblingIndex() const {
    const auto& all = siblings();
    const auto found =
        std::find_if(all.begin(), all.end(), [&](const auto& each) { return each.get() == this; });
    return static_cast<int>(found - all.begin());
}

void SceneObject::moveToFirst() {
    auto& all = siblings();
    // Rotating keeps the order of the others: with c at index 2, a b c d becomes c a b d.
    std::rotate(all.begin(), all.begin() + siblingIndex(), all.begin() + siblingIndex() + 1);
    tellParent();
}
void SceneObject::moveToLast() {
    auto& all = siblings();
    // The same towards the end: with b at index 1, a b c d becomes a c d b.
    std::rotate(all.begin() + siblingIndex(), all.begin() + siblingIndex() + 1, all.end());
    tellParent();
}
void SceneObject::sortChildren(const std::function<bool(const SceneObject&, const SceneObject&)>& less) {
    std::stable_sort(_children.begin(), _children.end(),
                     [&](const auto& a, const auto& b) { return less(*a, *b); });
    for (const auto& component : _components) component->onChildrenChanged();
}

void SceneObject::tellParent() const {
    if (!_parent) return;
    for (const auto& component : _parent->_components) component->onChildrenChanged();
}

bool SceneObject::isInside(const SceneObject& ancestor) const {
    for (const SceneObject* object = this; object; object = object->_parent) {
        if (object == &ancestor) return true;
    }
    return false;
}

// ---- the end

void SceneObject::destroy(const Ref<SceneObject>& object, float delay) {
    Runtime& runtime = Runtime::get();
    if (delay > 0) {
        // Nothing is marked yet, so the object counts as alive until its time has come.
        runtime._doomedLater.emplace_back(runtime._now + delay, object);
    } else if (!object->_destroyed) {
        // Keeps a second call from queueing the object twice.
        object->_destroyed = true;
        object->refreshDoomed(true);
        runtime._doomed.push_back(object);
    }
}

/// Whoever is taken away from a doomed parent in time lives on.
void SceneObject::refreshDoomed(bool isParentDoomed) {
    const bool isDoomed = isParentDoomed || _destroyed;
    // The tree below already agrees with an unchanged flag. An object destroyed itself stays
    // doomed under any parent, through _destroyed.
    if (_doomed == isDoomed) return;
    _doomed = isDoomed;
    for (const auto& component : _components) component->_doomed = isDoomed;
    for (const auto& child : _children) child->refreshDoomed(isDoomed);
}

void SceneObject::end() {
    // Hides the whole tree first, so onHidden() comes before onDestroyed() for whatever was shown.
    _active = false;
    refreshShown();
    const auto tell = [](const auto& self, SceneObject& object) -> void {
        for (const auto& component : object._components) {
            // A component that was never shown had no onCreated(), so it gets no onDestroyed()
            // either.
            if (!component->_created) continue;
            guarded(component->_type->name, "::onDestroyed", [&] { component->onDestroyed(); });
        }
        // Counts by index, as a hook may add children and so move the list's storage.
        for (size_t i = 0; i < object._children.size(); ++i) self(self, *object._children[i]);
    };
    tell(tell, *this);
    // The returned owner is dropped, which deletes this object. Nothing may follow that touches a
    // member.
    takeFromParent();
}

// ---- place

void SceneObject::setPosition(Vec3 position) {
    if (_position == position) return;
    _position = position;
    placeChanged();
}
void SceneObject::setRotation(Rotation rotation) {
    if (_rotation == rotation) return;
    _rotation = rotation;
    placeChanged();
}
void SceneObject::setScale(Vec3 scale) {
    if (_scale == scale) return;
    _scale = scale;
    placeChanged();
}

void SceneObject::placeChanged() {
    // Below an unknown place every place is unknown already.
    if (!_worldKnown) return;
    _worldKnown = false;
    for (const auto& child : _children) child->placeChanged();
}

// Asking the parent first makes every place above known before this one. That is why
// placeChanged() may stop at an unknown place: nothing below it can be known.
const Transform& SceneObject::world() const {
    if (!_worldKnown) {
        const Transform local = Transform::of(_position, _rotation, _scale);
        _world = _parent ? _parent->world() * local : local;
        _worldKnown = true;
    }
    return _world;
}

Rotation SceneObject::worldRotation() const {
    return _parent ? _parent->worldRotation() * _rotation : _rotation;
}
// Multiplies the scales alone up the tree; rotations on the way play no part.
Vec3 SceneObject::worldScale() const {
    return _parent ? _parent->worldScale() * _scale : _scale;
}
void SceneObject::setWorldPosition(Vec3 position) {
    setPosition(_parent ? _parent->world().inverse().apply(position) : position);
}
void SceneObject::setWorldRotation(Rotation rotation) {
    // Undoes the parent's rotation from the left, as worldRotation() puts it there.
    setRotation(_parent ? _parent->worldRotation().inverse() * rotation : rotation);
}
