/*
 * Builds the description of a component class at its first use. of() makes one prototype and lets
 * it describe itself; the addresses of its members become offsets, and each addReference() adds
 * functions that know the member's real type behind a void pointer. Those functions later fill the
 * members of real components and redirect them in copies.
 */
#pragma once
// The parts of ComponentType that need complete objects and components.
#include <typeinfo>

#include "platform/SceneObject.h"

// The declaration is enough: is_base_of needs only the derived class complete.
class Drawable;

namespace detail {
template <class T>
bool putReference(Ref<T>& member, SceneObject& object) {
    if constexpr (std::is_same_v<T, SceneObject>) {
        member = &object;
    } else {
        // Becomes null when the object has no such component, which the result then tells.
        member = object.get<T>();
    }
    return bool(member);
}
template <class T>
void moveIntoCopy(Ref<T>& member) {
    if (!member) return;
    if constexpr (std::is_same_v<T, SceneObject>) {
        // Without a current copy, the object lies outside of what is being copied, and the
        // reference stays.
        if (SceneObject* copy = member->currentCopy()) member = copy;
    } else if (Component* original = dynamic_cast<Component*>(member.get())) {
        if (Component* copy = original->currentCopy()) member = dynamic_cast<T*>(copy);
    }
}
/// Whether a class overrides a hook, itself or through a base.
template <class Hook>
constexpr bool overrides = !std::is_same_v<Hook, void (Component::*)()>;

/// Opens the protected hooks for the question above.
template <class T>
struct Hooks : T {
    // The pointer to an inherited hook has the type of the class that declares it, so it names
    // Component until some class below overrides it. Overrides must be protected or public, and
    // the class not final, or this doesn't compile.
    static constexpr int mask = (overrides<decltype(&Hooks::onFixedStep)> ? ComponentType::FixedStep : 0) |
                                (overrides<decltype(&Hooks::onFrame)> ? ComponentType::Frame : 0) |
                                (overrides<decltype(&Hooks::onAnimate)> ? ComponentType::Animate : 0) |
                                (std::is_base_of_v<Drawable, T> ? ComponentType::Draw : 0);
};
}  // namespace detail

template <class T>
void ComponentType::addReference(std::string name, bool optional, Ref<T>& member) {
    add(Reference{
        std::move(name), offsetOf(&member), Reference::One, optional,
        [](void* to, SceneObject& object) { return detail::putReference(*static_cast<Ref<T>*>(to), object); },
        [](void* to) { detail::moveIntoCopy(*static_cast<Ref<T>*>(to)); }});
}
template <class T>
void ComponentType::addReference(std::string name, bool optional, List<Ref<T>>& member) {
    add(Reference{std::move(name), offsetOf(&member), Reference::List, optional,
                  [](void* to, SceneObject& object) {
                      Ref<T> one;
                      if (!detail::putReference(one, object)) return false;
                      auto& list = *static_cast<List<Ref<T>>*>(to);
                      // Called once for each object found, so the first one makes the list.
                      if (!list) list = New;
                      list.add(one);
                      return true;
                  },
                  [](void* to) {
                      const auto& list = *static_cast<List<Ref<T>>*>(to);
                      // A list that was never filled is null and counts as empty.
                      for (Ref<T>& one : list ? list : New) detail::moveIntoCopy(one);
                  }});
}
template <class T>
void ComponentType::addReference(std::string name, bool optional, RowTemplate<T>& member) {
    add(Reference{std::move(name), offsetOf(&member), Reference::Row, optional,
                  [](void*, SceneObject& row) {
                      Ref<T> one;
                      // Only checks that the row has the wanted type; the member itself is not set
                      // here.
                      return detail::putReference(one, row);
                  },
                  [](void* to) { static_cast<RowTemplate<T>*>(to)->moveIntoCopy(); }});
}

template <class T>
const ComponentType& ComponentType::of() {
    static const ComponentType type = [] {
        ComponentType all;
        all.name = className(typeid(T).name());
        all.hooks = detail::Hooks<T>::mask;
        if constexpr (requires { T::StepsFirst; }) all.stepsFirst = T::StepsFirst;
        // Having the member is enough, its value is not read; StepsFirst above counts by its
        // value.
        if constexpr (requires { T::InElement; }) all.inElement = true;
        all.create = []() -> Component* { return new T(); };
        all.whole = [](Component& component) -> void* { return static_cast<T*>(&component); };
        // A real component that is on no object: constructors and describe() must not call
        // object(), which would fail.
        T prototype;
        all._prototype = &prototype;
        prototype.describe(all);
        // The prototype ends with this function, so no offset can be taken afterwards.
        all._prototype = nullptr;
        return all;
    }();
    return type;
}
