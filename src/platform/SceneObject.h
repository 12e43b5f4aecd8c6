#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "platform/Component.h"
#include "platform/Geometry.h"

/// A place in the scene with its components and children. Later children draw above earlier ones.
/// Whoever keeps one keeps a Ref<SceneObject>.
class SceneObject final : public Tracked {
public:
    /// A new object, the last child of its parent; without one it stands at the top of the scene.
    static SceneObject& create(std::string name = {}, SceneObject* parent = nullptr);
    /// A full copy with first values; references inside the template point into the copy. It keeps the
    /// template's active flag and becomes the last child.
    static SceneObject& copy(const SceneObject& original, SceneObject* parent = nullptr);
    /// Takes effect at the end of the frame, or of the one after so many seconds of game time.
    static void destroy(const Ref<SceneObject>& object, float delay = 0);

    std::string name;
    std::string tag;
    int instanceId() const { return _instanceId; }  // never given twice

    void setActive(bool active);
    bool isActive() const { return _active; }
    bool isShown() const { return _shown; }

    template <class T>
    T& add() {
        return static_cast<T&>(add(ComponentType::of<T>()));
    }
    Component& add(const ComponentType& type);

    /// The first component that is a T, or null. T may be an interface.
    template <class T>
    T* get() const {
        for (const auto& component : _components) {
            if (T* found = as<T>(*component)) return found;
        }
        return nullptr;
    }
    template <class T>
    T* getInParents() const {
        for (const SceneObject* object = this; object; object = object->_parent) {
            if (T* found = object->get<T>()) return found;
        }
        return nullptr;
    }
    /// Depth first, this object included, hidden ones too.
    template <class T>
    T* getInChildren() const {
        if (T* found = get<T>()) return found;
        for (const auto& child : _children) {
            if (T* found = child->getInChildren<T>()) return found;
        }
        return nullptr;
    }
    template <class T>
    std::vector<T*> allInChildren() const {
        std::vector<T*> all;
        collect(all);
        return all;
    }
    /// The nearest component, here or in the parents, that lists the operation; of the type, when given.
    Component* offering(std::string_view operation, const ComponentType* type = nullptr) const;
    const std::vector<std::unique_ptr<Component>>& components() const { return _components; }

    SceneObject* parent() const { return _parent; }
    /// Local numbers stay as they are; the object becomes the last child.
    void setParent(SceneObject* parent);
    int childCount() const { return static_cast<int>(_children.size()); }
    SceneObject& child(int index) const;
    SceneObject* childNamed(std::string_view name) const;  // direct children only
    const std::vector<std::unique_ptr<SceneObject>>& children() const { return _children; }
    void moveToFirst();
    void moveToLast();
    int siblingIndex() const;
    /// Stable.
    void sortChildren(const std::function<bool(const SceneObject&, const SceneObject&)>& less);
    bool isInside(const SceneObject& ancestor) const;
    /// Its components hear that something about this child is not as it was.
    void tellParent() const;

    // Place. Local numbers count from the parent.
    Vec3 position() const { return _position; }
    Rotation rotation() const { return _rotation; }
    Vec3 scale() const { return _scale; }
    void setPosition(Vec3 position);
    void setRotation(Rotation rotation);
    void setRotation(Vec3 degrees) { setRotation(Rotation::degrees(degrees)); }
    void setScale(Vec3 scale);
    void setScale(float scale) { setScale({scale, scale, scale}); }
    Vec3 worldPosition() const { return world().origin; }
    Rotation worldRotation() const;
    Vec3 worldScale() const;
    void setWorldPosition(Vec3 position);
    void setWorldRotation(Rotation rotation);
    const Transform& world() const;

    /// Lives on when another scene is loaded. Meant for objects at the top.
    void keepAcrossScenes() { _kept = true; }
    bool isKept() const { return _kept; }

    /// Templates are objects outside every scene: not drawn, without hooks, found by no search.
    static std::unique_ptr<SceneObject> createTemplate(std::string name);
    SceneObject& addTemplateChild(std::string name);
    std::unique_ptr<SceneObject> takeOutOfTemplate();
    bool isTemplate() const { return _template; }

    /// The copy of a member of the object being copied; used by ComponentType only.
    SceneObject* currentCopy() const { return _copy; }

    ~SceneObject();

private:
    friend class Component;
    friend class Runtime;
    friend void resetProcess();

    SceneObject();
    template <class T>
    static T* as(Component& component) {
        return dynamic_cast<T*>(&component);
    }
    template <class T>
    void collect(std::vector<T*>& all) const {
        for (const auto& component : _components) {
            if (T* found = as<T>(*component)) all.push_back(found);
        }
        for (const auto& child : _children) child->collect(all);
    }
    std::vector<std::unique_ptr<SceneObject>>& siblings() const;
    std::unique_ptr<SceneObject> takeFromParent();
    void enter(SceneObject* parent, std::unique_ptr<SceneObject> self);
    void refreshShown();
    void create(Component& component);
    void hide(Component& component);
    void refreshDoomed(bool isParentDoomed);
    void end();
    void placeChanged();
    static std::unique_ptr<SceneObject> copyTree(const SceneObject& original);
    static void moveReferences(const SceneObject& original);
    static void forgetCopies(const SceneObject& original);

    int _instanceId;
    SceneObject* _parent = nullptr;
    std::vector<std::unique_ptr<SceneObject>> _children;
    std::vector<std::unique_ptr<Component>> _components;
    Vec3 _position;
    Rotation _rotation;
    Vec3 _scale{1, 1, 1};
    mutable Transform _world;
    mutable bool _worldKnown = false;
    bool _active = true;
    bool _shown = false;
    bool _destroyed = false;
    bool _doomed = false;  // it, or something above it, is destroyed
    bool _kept = false;
    bool _template = false;
    mutable SceneObject* _copy = nullptr;  // only while copy() runs
};

/// Objects read as theirs: `get<Image>(someComponent)`.
template <class T>
T* get(const Component& component) {
    return component.object().get<T>();
}

#include "platform/ComponentTypeOf.h"
