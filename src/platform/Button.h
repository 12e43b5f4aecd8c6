#pragma once
#include "platform/Event.h"
#include "platform/PointerTarget.h"

class Image;
struct Sprite;

/// A click on its element. It gives way a little while it is pressed.
class Button : public PointerTarget {
public:
    void describe(ComponentType& type);

    /// Off: it does nothing, and its picture is dim.
    bool interactable = true;
    /// Its picture while it is pressed; none: the same, a little darker.
    Shared<Sprite> down;
    Event onClick;
    void clearClicks() { onClick.clear(); }

protected:
    void onCreated() override;
    void onAnimate() override;
    void onHidden() override;
    void onPointerDown(const Pointer&) override { _isPressed = interactable; }
    void onPointerUp(const Pointer&) override { _isPressed = false; }
    void onPointerEnter(const Pointer&) override { _isPressed = interactable; }
    void onPointerLeave(const Pointer&) override { _isPressed = false; }
    void onPointerClick(const Pointer&) override;

private:
    void show(float pressed);

    Ref<Image> _picture;
    bool _isPressed = false;
    float _pressed = 0;  // how far it has given way, 0 to 1
    Vec3 _size;          // its scale before the press
};
