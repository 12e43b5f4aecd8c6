#pragma once
#include "platform/Component.h"

/// Shows the effects of battles.
class EffectSystem : public Component {
public:
};
