#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// One floating number.
class DamageText : public Component {
public:
    static inline Static<float> textAlpha = 1.0f;
};
