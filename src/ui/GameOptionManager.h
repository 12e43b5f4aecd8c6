/*
 * Declares the single shared object through which options are applied one by one.
 */
#pragma once
#include "core/base/Static.h"

enum class OptionFunctionType : int32_t;

/// Applies the player's options.
class GameOptionManager {
public:
    static inline Singleton<GameOptionManager> instance;

    void ApplyOptionData(OptionFunctionType option);
};
