#pragma once
#include "platform/PointerTarget.h"

/// Steers with a finger: "knob" follows it within "base". A floating stick begins where the touch begins.
class Stick : public PointerTarget {
public:
    void describe(ComponentType& type);

    bool floating = true;

    /// -1 to 1; 0 when released or hidden.
    float horizontal() const { return _value.x; }
    float vertical() const { return _value.y; }
    /// Lets go, whatever the finger does.
    void release();

protected:
    void onCreated() override;
    void onHidden() override { release(); }
    void onPointerDown(const Pointer& pointer) override;
    void onPointerUp(const Pointer&) override { release(); }
    void onDrag(const Pointer& pointer) override;

private:
    Ref<Element> _base, _knob;
    Vec3 _home;
    Vec2 _value;
    bool _isHeld = false;
};
