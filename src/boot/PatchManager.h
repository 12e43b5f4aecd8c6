#pragma once
#include "core/base/Static.h"

/// Brings the game's data up to date.
class PatchManager {
public:
    static inline Static<bool> InPatchProcess = false;
};
