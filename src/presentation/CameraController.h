#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

class CameraRig;

/// The camera of the battle.
class CameraController : public Component {
public:
    static inline Static<Ref<CameraController>> Instance;
    bool CanCameraMove = false;
    Ref<CameraRig> Rig;
};
