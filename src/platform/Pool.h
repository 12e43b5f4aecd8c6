#pragma once
#include <vector>

#include "core/base/Shared.h"
#include "platform/SceneObject.h"

class Template;

/// Copies of a template that are used again and again. It outlives scenes; what was out when its scene ended
/// is forgotten.
class Pool {
public:
    /// Without a template it gives none. It keeps at most so many idle objects.
    explicit Pool(Shared<Template> original = nullptr, int capacity = 15);

    /// An idle object, or a new one; shown, the last child of the parent.
    Ref<SceneObject> take(SceneObject* parent = nullptr);
    /// Hides it until it is taken again. An idle object is left alone.
    void giveBack(const Ref<SceneObject>& object);
    /// Ends a taken object instead.
    void discard(const Ref<SceneObject>& object);
    /// Ends all idle objects.
    void clear();

private:
    Shared<Template> _original;
    int _capacity;
    std::vector<Ref<SceneObject>> _idle;
};
