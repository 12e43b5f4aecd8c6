#pragma once
#include <cstdint>
#include <type_traits>

#include "core/base/Failure.h"

/// Something whose end others must notice: scene objects, components, pooled things.
class Tracked {
public:
    Tracked();
    Tracked(const Tracked&) : Tracked() {}
    Tracked& operator=(const Tracked&) { return *this; }
    ~Tracked();

    /// Every Ref taken before now reads as none. Pools call it when they hand a thing out again.
    void renew();

private:
    template <class T>
    friend class Ref;

    uint32_t _place;
    uint32_t _generation;
};

namespace detail {
/// The generation that lives in each place; a Ref is alive while its own number stands there.
extern uint32_t* generations;
}  // namespace detail

/// A handle to a thing that can go away: small, copied freely, false once the thing is gone, and
/// throwing when it is used then. T may be only declared, and may be an interface.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}

    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(U* object) : _object(object) {
        if (!object) return;
        const Tracked& tracked = *object;
        _place = tracked._place;
        _generation = tracked._generation;
    }

    template <class U>
    requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>) Ref(const Ref<U>& other)
        : Ref(other.get()) {}

    /// The thing, or null once it is gone.
    T* get() const { return *this ? _object : nullptr; }

    /// There was a thing, even if it is gone by now.
    bool wasSet() const { return _object; }

    explicit operator bool() const { return _object && detail::generations[_place] == _generation; }

    T& operator*() const {
        if (!*this) failNone(typeid(T*).name());
        return *_object;
    }
    T* operator->() const { return &**this; }

    friend bool operator==(const Ref& a, const Ref& b) { return a.get() == b.get(); }
    friend bool operator==(const Ref& a, std::nullptr_t) { return !a; }

private:
    T* _object = nullptr;
    uint32_t _place = 0;
    uint32_t _generation = 0;
};
