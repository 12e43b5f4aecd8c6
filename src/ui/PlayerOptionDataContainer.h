#pragma once
#include "core/base/Dictionary.h"

enum class OptionFunctionType : int32_t;

/// The options that the player chose.
class PlayerOptionDataContainer {
public:
    Dictionary<OptionFunctionType, List<int>> SetUpPlayerSelectOptionData();
};
