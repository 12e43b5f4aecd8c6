#pragma once
#include <type_traits>
#include <utility>

#include "core/base/Shared.h"

namespace detail {
class StaticBase {
public:
    StaticBase();
    virtual void reset() = 0;

protected:
    ~StaticBase() = default;

private:
    friend void resetStatics();
    StaticBase* _next;
};
void resetStatics();
}  // namespace detail

/// A value that lives as long as the process and goes back to its first state with resetProcess():
/// `static inline Static<int> CurrentChapter = 0;`. Lists and dictionaries are made anew:
/// `static inline Static<List<int>> Open = New;`.
template <class T>
class Static final : detail::StaticBase {
public:
    Static() = default;
    template <class U>
    requires std::is_convertible_v<U, T> Static(U first) : _first(first), _value(own(_first)) {}
    Static(const Static&) = delete;

    Static& operator=(const Static& other) {
        _value = other._value;
        return *this;
    }
    Static& operator=(T value) {
        _value = std::move(value);
        return *this;
    }
    template <class U>
    requires std::is_assignable_v<T&, U> Static& operator=(U&& value) {
        _value = std::forward<U>(value);
        return *this;
    }
    operator T&() { return _value; }
    operator const T&() const { return _value; }
    T& operator*() { return _value; }
    auto operator->() {
        if constexpr (requires(T & value) { value.operator->(); }) {
            return _value.operator->();
        } else {
            return &_value;
        }
    }
    explicit operator bool() requires(!std::is_same_v<T, bool> && std::is_constructible_v<bool, T&>) {
        return static_cast<bool>(_value);
    }
    auto begin() requires requires(T& value) { value.begin(); }
    { return _value.begin(); }
    auto end() requires requires(T& value) { value.end(); }
    { return _value.end(); }

private:
    void reset() override { _value = own(_first); }

    /// The first value must not share its list with the present one, which changes.
    static T own(const T& first) {
        if constexpr (requires { first.copy(); }) {
            return first ? first.copy() : first;
        } else {
            return first;
        }
    }

    T _first{};
    T _value{};
};

/// The one object of a class, made when it is first needed:
/// `static inline Singleton<AdsHelper> instance;`, then `AdsHelper::instance->StartAd()`.
template <class T>
class Singleton final : detail::StaticBase {
public:
    Singleton() = default;
    Singleton(const Singleton&) = delete;

    T& operator*() {
        if (!_object) _object = New;
        return *_object;
    }
    T* operator->() { return &**this; }
    /// Tells without making it.
    bool exists() const { return bool(_object); }

private:
    void reset() override { _object = nullptr; }

    Shared<T> _object;
};
