#pragma once
#include <cstdint>
#include <functional>
#include <type_traits>
#include <typeinfo>
#include <utility>

#include "core/base/Failure.h"

/// Written where a list, a dictionary or a record is made: `List<int> levels = New;`.
/// Without it the handle is none, which is not the same as empty.
struct NewTag {};
inline constexpr NewTag New;

namespace detail {
struct Holders {
    uint32_t count = 0;
    void (*end)(Holders*) = nullptr;
};
template <class T>
struct Held : Holders {
    T value;
    template <class... Args>
    explicit Held(Args&&... args) : value(std::forward<Args>(args)...) {
        end = [](Holders* self) { delete static_cast<Held*>(self); };
    }
};
}  // namespace detail

/// A thing that several places hold: copying the handle shares the thing, the last handle ends it.
/// Everything runs on one thread, so the count is a plain number. T may be only declared.
template <class T>
class Shared {
public:
    Shared() = default;
    Shared(std::nullptr_t) {}
    template <class N>
    requires std::is_same_v<N, NewTag> Shared(N) : Shared(make()) {}
    Shared(const Shared& other) : Shared(other._object, other._holders) {}
    Shared(Shared&& other) noexcept
        : _object(std::exchange(other._object, nullptr)), _holders(std::exchange(other._holders, nullptr)) {}
    template <class U>
    requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>) Shared(const Shared<U>& other)
        : Shared(other._object, other._holders) {}
    ~Shared() {
        if (_holders && --_holders->count == 0) _holders->end(_holders);
    }
    Shared& operator=(Shared other) noexcept {
        std::swap(_object, other._object);
        std::swap(_holders, other._holders);
        return *this;
    }

    template <class... Args>
    static Shared make(Args&&... args) {
        auto* held = new detail::Held<T>(std::forward<Args>(args)...);
        return Shared(&held->value, held);
    }

    T* get() const { return _object; }
    explicit operator bool() const { return _object; }
    T& operator*() const {
        if (!_object) failNone(typeid(T*).name());
        return *_object;
    }
    T* operator->() const { return &**this; }

    /// How many handles hold the thing. A pool may hand out again what only it still holds.
    uint32_t holders() const { return _holders ? _holders->count : 0; }

    /// The same thing, not an equal one.
    friend bool operator==(const Shared& a, const Shared& b) { return a._object == b._object; }
    friend bool operator==(const Shared& a, std::nullptr_t) { return !a._object; }

private:
    template <class U>
    friend class Shared;

    Shared(T* object, detail::Holders* holders) : _object(object), _holders(holders) {
        if (_holders) ++_holders->count;
    }

    T* _object = nullptr;
    detail::Holders* _holders = nullptr;
};

template <class T, class... Args>
Shared<T> make(Args&&... args) {
    return Shared<T>::make(std::forward<Args>(args)...);
}
