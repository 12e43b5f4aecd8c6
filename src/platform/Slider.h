#pragma once
#include "platform/Event.h"
#include "platform/PointerTarget.h"

/// A value in a range, shown by how far "fill" reaches and where "handle" stands. Without a handle it only
/// shows.
class Slider : public PointerTarget {
public:
    void describe(ComponentType& type);

    bool interactable = true;
    /// Whenever the value really changes, also by code.
    Event onChange;

    /// Held in the range, also when the range changes; with min above max, min wins.
    float value() const { return _value; }
    void setValue(float value);
    void setRange(float min, float max);
    float min() const { return _min; }
    float max() const { return _max; }
    bool takesTouches() const override { return bool(_handle); }

protected:
    void onCreated() override { show(); }
    void onPointerDown(const Pointer& pointer) override { slide(pointer); }
    void onDrag(const Pointer& pointer) override { slide(pointer); }
    bool takesDrag(Vec2 way) const override;

private:
    void slide(const Pointer& pointer);
    void show();

    Ref<Element> _fill, _handle;
    float _min = 0, _max = 1, _value = 0;
    bool _whole = false;  // only whole numbers
};
