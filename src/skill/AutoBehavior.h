#pragma once
#include "core/base/Static.h"

/// Whether the battle plays by itself.
class AutoBehavior {
public:
    static inline Static<bool> isAuto = false;
};
