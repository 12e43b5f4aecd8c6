#pragma once
#include "platform/Component.h"

/// Draws where a reserved skill will strike.
class WarningLineController : public Component {
public:
};
