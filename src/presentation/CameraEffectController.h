#pragma once
#include "platform/Component.h"

/// What lies over the whole picture for a moment.
class CameraEffectController : public Component {
public:
    void StartBreakEffect();
    void StartDamageFilter();
};
