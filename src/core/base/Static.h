#pragma once
#include <functional>
#include <type_traits>
#include <utility>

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
    Static() : _first([] { return T(); }), _value() {}
    template <class U>
    requires std::is_convertible_v<U, T> Static(U first)
        : _first([first] { return T(first); }), _value(first) {}
    Static(const Static&) = delete;

    Static& operator=(T value) {
        _value = std::move(value);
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

private:
    void reset() override { _value = _first(); }

    std::function<T()> _first;
    T _value;
};
