#pragma once
#include <algorithm>
#include <deque>

#include "platform/SceneObject.h"

/// Components whose objects are hidden until they are used again, the oldest first.
template <class T>
class IdleQueue {
public:
    explicit IdleQueue(size_t capacity) : _capacity(capacity) {}

    /// None when nothing lies idle.
    Ref<T> take() {
        while (!_idle.empty()) {
            const Ref<T> oldest = _idle.front();
            _idle.pop_front();
            if (oldest) return oldest;
        }
        return nullptr;
    }
    /// Below home, or ends it when there are enough. False when it lay here already.
    bool giveBack(const Ref<T>& one, SceneObject& home) {
        if (!one || std::find(_idle.begin(), _idle.end(), one) != _idle.end()) return false;
        if (_idle.size() >= _capacity) {
            SceneObject::destroy(&one->object());
            return true;
        }
        one->object().setParent(&home);
        one->object().setActive(false);
        _idle.push_back(one);
        return true;
    }

private:
    size_t _capacity;
    std::deque<Ref<T>> _idle;
};
