#pragma once
#include "platform/Component.h"

/// Scales its element so that it covers its whole parent, whatever the proportions of the screen. For
/// pictures that fill the screen, with all that stands in them.
class Cover : public Component {
public:
    static constexpr bool InElement = true;

    void describe(ComponentType&) {}

protected:
    void onCreated() override { fit(); }
    void onAnimate() override { fit(); }

private:
    void fit();
};
