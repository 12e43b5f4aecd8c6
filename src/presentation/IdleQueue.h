#pragma once
#include <algorithm>
#include <cstdint>
#include <deque>

#include "platform/RowTemplate.h"

/// Components whose objects are hidden until they are used again, the oldest first.
template <class T>
class IdleQueue {
public:
    explicit IdleQueue(size_t capacity = SIZE_MAX) : _capacity(capacity) {}

    /// None when nothing lies idle.
    Ref<T> take() {
        while (!_idle.empty()) {
            const Ref<T> oldest = _idle.front();
            _idle.pop_front();
            if (oldest) return oldest;
        }
        return nullptr;
    }
    /// Shown; a new copy when nothing lies idle.
    Ref<T> take(const RowTemplate<T>& original, SceneObject& parent) {
        Ref<T> taken = take();
        if (!taken) taken = &original.copy(&parent);
        taken->object().setActive(true);
        return taken;
    }
    /// Below home, or ends it when there are enough. False when it lay here already.
    bool giveBack(const Ref<T>& one, SceneObject& home) {
        if (!one || contains(one)) return false;
        if (_idle.size() >= _capacity) {
            SceneObject::destroy(&one->object());
            return true;
        }
        one->object().setParent(&home);
        one->object().setActive(false);
        _idle.push_back(one);
        return true;
    }
    /// It may be taken although it is still shown.
    void add(const Ref<T>& one) {
        if (!contains(one)) _idle.push_back(one);
    }

private:
    bool contains(const Ref<T>& one) const {
        return std::find(_idle.begin(), _idle.end(), one) != _idle.end();
    }

    size_t _capacity;
    std::deque<Ref<T>> _idle;
};
