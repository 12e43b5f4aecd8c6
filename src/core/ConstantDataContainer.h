#pragma once
#include "core/base/Dictionary.h"

struct ConstantData;

/// The constants of the game's tables.
class ConstantDataContainer {
public:
    Dictionary<std::string, Shared<ConstantData>> SetUpConstantData();
};
