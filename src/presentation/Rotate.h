#pragma once
#include "platform/Component.h"
#include "platform/Geometry.h"

/// Turns its object about the upright axis.
class Rotate : public Component {
public:
    Vec3 angle;  // in degrees

protected:
    void onStarted() override;
    void onFrame() override;
};
