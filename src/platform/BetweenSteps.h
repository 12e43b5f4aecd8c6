#pragma once
#include "platform/Component.h"
#include "platform/Geometry.h"

/// Its parent moves in fixed steps, 50 a second; a screen shows 60 pictures or more. Between two steps this
/// object goes on as its parent did in the last one, or it would seem to tremble.
class BetweenSteps : public Component {
public:
    void describe(ComponentType&) {}

protected:
    void onStarted() override;
    void onFixedStep() override;
    void onFrame() override;

private:
    Vec3 _home;  // beside its parent
    Vec3 _lastPlace, _lastMove;
};
