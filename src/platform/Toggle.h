#pragma once
#include "platform/Event.h"
#include "platform/PointerTarget.h"

class SceneObject;

/// On or off; "mark" is shown while it is on.
class Toggle : public PointerTarget {
public:
    void describe(ComponentType& type);

    bool interactable = true;
    /// Whenever the value really changes, also by code.
    Event onChange = Event::telling<bool>();

    bool value() const { return _value; }
    void setValue(bool value);

protected:
    void onCreated() override { show(); }
    void onPointerClick(const Pointer&) override;

private:
    void show();

    Ref<SceneObject> _mark, _offMark;
    bool _value = false;
};
