#pragma once
#include "platform/Component.h"

class SpriteRenderer;

/// Lets a liquid slosh up and down.
class LiquidProgressController : public Component {
public:
    void describe(ComponentType& type);

    Ref<SpriteRenderer> LiquidRenderer;
    float AccumulatedTime = 0;
    float DelayCoef = 0.5f;

protected:
    void onFrame() override;
};
